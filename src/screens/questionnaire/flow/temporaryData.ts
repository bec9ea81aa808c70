import {combineLatest, filter, type Subscription} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {
  initialPersistence,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
} from '@/core/persistence';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {dropWaitingAnswers, forgetUnsavedAnswers, saveUnsavedAnswers} from './unsavedAnswers';

const SCOPE = PersistenceScopes.RegistrationQuiz;

export const persistence = Persistence.shared(SCOPE);

const TEMPORARY_KEYS = [
  PersistenceKeys.QuizTemporaryAnswers,
  PersistenceKeys.UserBirthday,
  PersistenceKeys.UserGender,
  PersistenceKeys.UserHeight,
];

export const resetQuizTemporaryData = (removeStored = true) => {
  context.quiz.actions.setStep(null);
  context.quiz.actions.resetTemporaryAnswers();
  if (removeStored) {
    for (const key of TEMPORARY_KEYS) {
      persistence.removeAsync(key).catch(logFailure('Removing a temporary answer'));
    }
  }
};

/**
 * A step that is still stored when the server knows that the questionnaire is finished is left over.
 * The waiting list and the reminder of a photo would wait for its end.
 */
export const endFinishedQuiz = (subscription: Subscription) => {
  const leftOver$ = combineLatest([
    context.user.tags.selectors.tags$,
    context.quiz.selectors.step$,
  ]).pipe(filter(([tags, step]) => tags.includes(UserTagType.OnboardingComplete) && !!step));
  subscription.add(safeSubscribe(leftOver$, () => resetQuizTemporaryData()));
};

/**
 * A questionnaire that was broken off goes on for the member who began it and for nobody else: it
 * holds intimate answers, and its photo step replaces all photos. What the server still lacks of the owner's
 * answers is sent.
 */
export const keepQuizForOwner = (memberId: string) => {
  dropWaitingAnswers();
  const owner = initialPersistence.read(SCOPE, PersistenceKeys.QuizOwner);
  if (owner && owner !== memberId) {
    resetQuizTemporaryData();
    forgetUnsavedAnswers();
  }
  saveUnsavedAnswers();
};
