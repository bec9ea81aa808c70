import isEqual from 'fast-deep-equal';
import type {ServerAiPreferences, ServerPreferences} from '@/api';
import {afterInteractions} from '@/core/afterInteractions';
import {Flux} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {makeTurns} from '@/core/inTurn';
import {
  initialPersistence,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
} from '@/core/persistence';
import {untilAccountIsFilled} from '@/services/signIn/accountFilling';
import {context} from '@/stores/context';

/** Answers that the server is not known to have, by where they belong. */
export type Unsaved = {
  profile?: {gender?: string};
  preferences?: ServerPreferences;
  companion?: ServerAiPreferences;
  interests?: {interests?: string[]};
};
type Place = keyof Unsaved;
type Change<P extends Place> = NonNullable<Unsaved[P]>;

const SCOPE = PersistenceScopes.RegistrationQuiz;
const KEY = PersistenceKeys.QuizUnsavedAnswers;

/** They outlive a restart and the questionnaire itself; each start sends them again. */
export const unsavedAnswers = () => initialPersistence.read(SCOPE, KEY) ?? {};

export const forgetUnsavedAnswers = () => {
  Persistence.shared(SCOPE).removeAsync(KEY).catch(logFailure('Forgetting the unsaved answers'));
};

const remember = <P extends Place>(place: P, change: Change<P>) => {
  Persistence.shared(SCOPE)
    .storeAsync(KEY, {...unsavedAnswers(), [place]: change})
    .catch(logFailure('Storing unsaved answers'));
};

/** The server has newer values for these keys; the next start must not send the old ones. */
export const forgetReplacedAnswers = <P extends Place>(place: P, saved: object) => {
  const unsaved = Object.entries(unsavedAnswers()[place] ?? {});
  const kept = unsaved.filter(([key]) => !(key in saved));
  if (kept.length < unsaved.length) {
    remember(place, Object.fromEntries(kept) as Change<P>);
  }
};

/** What was answered anew meanwhile stays. */
const withoutSaved = (unsaved: object | undefined, saved: object) => {
  const values = new Map(Object.entries(saved));
  return Object.fromEntries(
    Object.entries(unsaved ?? {}).filter(([key, value]) => !isEqual(value, values.get(key))),
  );
};

const send: {[P in Place]: (change: Change<P>, done: (error?: unknown) => void) => void} = {
  profile: (change, done) => context.user.profile.actions.patch(change, done),
  preferences: (change, done) => context.user.preferences.actions.patch(change, done),
  companion: (change, done) => context.aiUserPreferences.actions.patch(change, done),
  interests: ({interests = []}, done) =>
    context.user.interests.actions.update(
      {interests, successCallback: done},
      error => error && done(error),
    ),
};

let inTurn = makeTurns();
const underWay = new Set<object>();

/** What somebody left behind by signing out must neither be sent nor hold up what follows. */
export const dropWaitingAnswers = () => {
  inTurn = makeTurns();
  underWay.clear();
};

/**
 * Sends an answer without anybody waiting for it. One after the other: of two answers to the same
 * question the server keeps the one that arrives last.
 */
export const saveAnswer = <P extends Place>(place: P, change: Change<P>) => {
  const isSameMember = Flux.shared().followMember();
  const turns = inTurn;
  remember(place, {...unsavedAnswers()[place], ...change} as Change<P>);
  underWay.add(change);
  inTurn(async () => {
    // The next question is being drawn.
    await Promise.all([new Promise<void>(afterInteractions), untilAccountIsFilled()]);
    if (turns !== inTurn || !isSameMember()) {
      return;
    }
    const error = await new Promise(resolve => send[place](change, resolve));
    underWay.delete(change);
    const unsaved = unsavedAnswers()[place];
    remember(place, (error ? {...change, ...unsaved} : withoutSaved(unsaved, change)) as Change<P>);
  });
};

/** The server lacks the answer, and it is not on its way there either. */
export const isLost = (place: Place, change: object) => {
  const unsaved = unsavedAnswers()[place] ?? {};
  const isOnItsWay = [...underWay].some(sent => isEqual(sent, change));
  return !isOnItsWay && Object.keys(change).some(key => key in unsaved);
};

/** Each on its own: one that the server refuses must not hold back the others for good. */
export const saveUnsavedAnswers = () => {
  for (const [place, changes] of Object.entries(unsavedAnswers())) {
    for (const [key, value] of Object.entries(changes)) {
      saveAnswer(place as Place, {[key]: value});
    }
  }
};
