import {finished} from '@/core/flux';
import {context} from '@/stores/context';

let filled: Promise<unknown> = Promise.resolve();

/**
 * For what an outside account tells of its owner. Nobody waits for it but the member's own answers:
 * sent at the same time, the server might take them for the older ones.
 */
export const beforeOwnAnswers = (...saves: Promise<unknown>[]) => {
  filled = Promise.allSettled([filled, ...saves]);
};

/** Settles once all of it has been answered, or its member has left. */
export const accountFilled = () => filled;

/** A name that cannot be saved is asked for by the questionnaire. */
export const fillInName = (name: string) => {
  const {user, aiUserPreferences} = context;
  beforeOwnAnswers(
    finished(done => aiUserPreferences.actions.patch({name}, done)),
    finished(done => user.profile.actions.patch({name}, done)),
  );
};
