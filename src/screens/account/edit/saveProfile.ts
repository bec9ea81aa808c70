import {isAnswerLost, type ServerPreferences, sendAgainIfLost} from '@/api';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {DROPPED, isDropped} from '@/core/dropped';
import {type Completion, Flux, finished} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {makeQueue} from '@/core/inTurn';
import {changesOnTheWay} from '@/hooks/changesOnTheWay';
import {forgetReplacedAnswers} from '@/screens/questionnaire/flow/unsavedAnswers';
import {context} from '@/stores/context';
import type {UserProfile} from '@/stores/profile/profileState';
import {type Load, untilAnswered} from '@/stores/shared/untilAnswered';

// An editor has closed by the time the server answers, so a failure is told over whatever shows.

export const reportFailedSave = (error: unknown) => {
  if (!isDropped(error)) {
    showSomethingWentWrongAlert();
  }
};

/** Without any answer it may be saved all the same: the row shows what the server has. */
const reportAndLoad = (load: Load) => (error: unknown) => {
  reportFailedSave(error);
  if (isAnswerLost(error)) {
    untilAnswered(load);
  }
};

/** One after the other: of two changes of a value the server keeps the one that arrives last. */
const savesInTurn = () => {
  const inTurn = makeQueue();
  return (run: (done: Completion) => void) => {
    const isWanted = Flux.shared().followMember();
    return inTurn(() =>
      isWanted() ? sendAgainIfLost(() => finished(run)) : Promise.reject(DROPPED),
    );
  };
};

const toProfile = savesInTurn();
const toCompanion = savesInTurn();
const toPreferences = savesInTurn();

export const profileOnTheWay = changesOnTheWay<UserProfile>();

export const saveProfile = (change: {name: string} | {birthday: string} | {height: number}) => {
  const end = profileOnTheWay.add(change);
  toProfile(done => context.user.profile.actions.patch(change, done))
    .finally(end)
    .catch(reportAndLoad(done => context.user.profile.actions.get(done)));
};

/** The AI companion keeps a copy of these two, which no screen shows. */
export const saveWithCompanion = (change: {name: string} | {birthday: string}) => {
  saveProfile(change);
  toCompanion(done => context.aiUserPreferences.actions.patch(change, done)).then(
    () => forgetReplacedAnswers('companion', change),
    logFailure('Telling the companion of a change'),
  );
};

export const preferencesOnTheWay = changesOnTheWay<ServerPreferences>();

export const savePreferences = (change: ServerPreferences) => {
  const end = preferencesOnTheWay.add(change);
  toPreferences(done => context.user.preferences.actions.patch(change, done))
    .finally(end)
    .then(
      () => forgetReplacedAnswers('preferences', change),
      reportAndLoad(done => context.user.preferences.actions.get(done)),
    );
};

export const saveInterests = (interests: string[]) => {
  finished(done => context.user.interests.actions.update({interests}, done)).then(
    () => forgetReplacedAnswers('interests', {interests}),
    reportAndLoad(done => context.user.interests.actions.get(done)),
  );
};
