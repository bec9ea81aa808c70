import {Flux, finished} from '@/core/flux';
import {resetWithMember} from '@/core/state/memberValues';
import {within} from '@/core/within';
import {context} from '@/stores/context';

const LONGEST_WAIT = 2500;

let filled: Promise<unknown> = Promise.resolve();
resetWithMember(() => {
  filled = Promise.resolve();
});

/**
 * For what an outside account tells of its owner. Nobody waits for it but the member's own answers:
 * sent at the same time, the server might take them for the older ones.
 */
export const beforeOwnAnswers = (...saves: Promise<unknown>[]) => {
  filled = Promise.allSettled([filled, ...saves]);
};

/** For own answers that nobody waits for. */
export const untilAccountIsFilled = () => filled;

/**
 * Sends an own answer when all of that has arrived. Where it stays silent the answer does not wait;
 * it is sent once more in the end, because the other may have come after it.
 */
export const sendOwnAnswer = async (send: () => Promise<boolean>) => {
  const isSameMember = Flux.shared().followMember();
  const sendIfWanted = async () => isSameMember() && send();
  await within(LONGEST_WAIT, filled).catch(() => beforeOwnAnswers(filled.then(sendIfWanted)));
  return sendIfWanted();
};

/** A name that cannot be saved is asked for by the questionnaire. */
export const fillInName = (name: string) => {
  const {user, aiUserPreferences} = context;
  beforeOwnAnswers(
    finished(done => aiUserPreferences.actions.patch({name}, done)),
    finished(done => user.profile.actions.patch({name}, done)),
  );
};
