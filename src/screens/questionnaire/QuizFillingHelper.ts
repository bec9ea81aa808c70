import isEqual from 'fast-deep-equal';
import {UserTagType} from '@/api';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {DROPPED, isDropped} from '@/core/dropped';
import {Flux, finished} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {PersistenceKeys} from '@/core/persistence';
import {safeSubscribe} from '@/core/streams';
import {unlessDone} from '@/core/unlessDone';
import {getIsAiBotFlow} from '@/hooks/tags';
import {getIsWhiteListing} from '@/hooks/whiteListing';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes, isRouteOf, RegistrationQuizRoutes, RootRoutes} from '@/navigation/routes';
import {whenNavigationIsReady} from '@/navigation/whenNavigationIsReady';
import {enterChat, getCompanionId} from '@/services/aiUser/companion';
import {FreePremiumAfterRegPopupService} from '@/services/premiumPopups/FreePremiumAfterRegPopupService';
import {sendOwnAnswer} from '@/services/signIn/accountFilling';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {context} from '@/stores/context';
import {allRelationshipGoalsValues} from '@/stores/profile/dictionaries';
import {askForTag} from '@/stores/tags/askForTag';
import {
  answerToPreferenceAdapter,
  companionGender,
  isQuestionAnswer,
  profileGender,
  type QuestionAnswer,
  type StepAnswer,
} from './flow/answers';
import {getNextRoute, getPreviousRoute} from './flow/chooseRoute';
import {
  fetchQuizQuestions,
  getQuestionParamsForRoute,
  getQuestionsById,
  onceCampusIsKnown,
} from './flow/questions';
import type {QuizRoute} from './flow/routeTable';
import {persistence, resetQuizTemporaryData} from './flow/temporaryData';
import {
  trackQuizQuestionResult,
  trackQuizRoute,
  trackQuizRouteGoBack,
  trackQuizRouteSkip,
} from './flow/tracking';
import {forgetUnsavedAnswers, isLost, saveAnswer, saveUnsavedAnswers} from './flow/unsavedAnswers';

/** The stack of the questionnaire, as a screen or the header over it holds it. */
export type QuizNavigation = {
  reset(state: {routes: [{name: QuizRoute; params?: object}]}): void;
};

/** A press counts a moment later, and the session may have ended by then. */
const isSignedIn = () => Boolean(context.identity.selectors.userId);

let newestMove = 0;

/** Of several presses the last one decides where the member goes; tells whether this one still is. */
const startMove = () => {
  newestMove += 1;
  const move = newestMove;
  const isMembers = isSignedIn();
  const isSameMember = Flux.shared().followMember();
  return () => isMembers && move === newestMove && isSameMember();
};

const goTo = (navigation: QuizNavigation, route: QuizRoute, params?: object) => {
  context.quiz.actions.setStep(route);
  trackQuizRoute(route, getIsWhiteListing());
  // Not `replace`: called from a photo sheet, that would leave the finished question below.
  navigation.reset({routes: [{name: route, params}]});
};

const patchProfile = (change: Parameters<typeof context.user.profile.actions.patch>[0]) =>
  finished(done => context.user.profile.actions.patch(change, done)).then(
    () => true,
    () => false,
  );

const detailsOf = (route: QuizRoute, answer: StepAnswer) => {
  if (answer && typeof answer === 'string') {
    return route === 'NameQuestion'
      ? {name: answer}
      : route === 'BirthdayQuestion'
        ? {birthday: answer}
        : undefined;
  }
  return answer && typeof answer === 'number' && route === 'HeightQuestion'
    ? {height: answer}
    : undefined;
};

/** The account is worth nothing without these: the member goes on when the server has them. */
const saveDetails = (route: QuizRoute, answer: StepAnswer) => {
  const details = detailsOf(route, answer);
  if (!details) {
    return true;
  }
  return sendOwnAnswer(() => {
    if (!('height' in details)) {
      saveAnswer('companion', details);
    }
    return patchProfile(details);
  });
};

/** Nobody waits for these; what fails is sent again when it is confirmed, at the end and at each start. */
const saveQuestionAnswer = (route: QuizRoute, {questionId, answer}: QuestionAnswer) => {
  const previous = context.quiz.selectors.temporaryAnswers[questionId];
  context.quiz.actions.setQuizResult({questionId, answer: answer ?? ''});

  if (route === 'GenderIdentityQuestion') {
    const gender = profileGender(answer);
    saveAnswer('profile', {gender});
    saveAnswer('companion', {gender: companionGender(answer), personality: 'flirty'});
    persistence
      .storeAsync(PersistenceKeys.UserGender, gender)
      .catch(logFailure('Storing the gender'));
  }
  const change = answerToPreferenceAdapter({questionId, answer});
  if (change && (!isEqual(answer, previous) || isLost('preferences', change))) {
    saveAnswer('preferences', change);
  }
  if (route === 'InterestsQuestion') {
    saveAnswer('interests', {interests: [answer ?? []].flat()});
  }
};

const openCompanionChat = (id: string) => {
  context.quiz.actions.setStep(AppRoutes.Chat);
  if (context.user.tags.selectors.tags.includes(UserTagType.OnboardingFirstPartComplete)) {
    safeSubscribe(whenNavigationIsReady(), () => enterChat(id));
  } else {
    enterChat(id);
  }
};

let partEnd: Promise<void> | undefined;

/** For the press that ends a part: until it is answered, further ones add nothing. */
const endPart = (work: () => Promise<void>) => {
  partEnd ??= work()
    .catch(error => isDropped(error) || logFailure('The end of a part of the questionnaire')(error))
    .then(() => {
      partEnd = undefined;
    });
  return partEnd;
};

/** Gives the failure, but none to somebody who has come on from the screen meanwhile. */
const applyPartTag = async (tag: UserTagType) => {
  const screen = NavigationService.getLastRoute();
  try {
    await unlessDone(
      finished(done => context.user.tags.actions.applyUserTag(tag, done)),
      () => askForTag(tag),
    );
    return undefined;
  } catch (error) {
    const isWaiting = screen === NavigationService.getLastRoute();
    if (isDropped(error) || !isWaiting) {
      throw DROPPED;
    }
    return error;
  }
};

/** The chat comes between the two parts, also when the tag fails; the step stays until it opens. */
const finishFirstPart = () =>
  endPart(async () => {
    await applyPartTag(UserTagType.OnboardingFirstPartComplete);
    const id = getCompanionId();
    if (id) {
      openCompanionChat(id);
    } else {
      showSomethingWentWrongAlert();
    }
  });

const onCompleteQuestion = async (
  navigation: QuizNavigation,
  route: QuizRoute,
  answer?: StepAnswer,
  skip = false,
) => {
  const isNewest = startMove();
  const isWhiteListing = getIsWhiteListing();
  const next = await getNextRoute(route, answer);
  const isEndOfFirstPart = route === 'AreYouReady' && !isWhiteListing && getIsAiBotFlow();
  if (!isNewest()) {
    return;
  }
  if (!next && !isEndOfFirstPart) {
    showSomethingWentWrongAlert();
    return;
  }
  if (!skip) {
    trackQuizQuestionResult(route, answer, isWhiteListing);
  }
  if (!next) {
    await finishFirstPart();
    return;
  }
  // The stored step moves on only with the member, so a restart asks again for what was not saved.
  const isSaved = await saveDetails(route, answer);
  if (!isNewest()) {
    return;
  }
  if (!isSaved) {
    showSomethingWentWrongAlert();
    return;
  }
  if (isQuestionAnswer(answer)) {
    saveQuestionAnswer(route, answer);
  }
  goTo(navigation, next);
};

const onGoBack = async (navigation: QuizNavigation, route: QuizRoute) => {
  const isNewest = startMove();
  const previous = await getPreviousRoute(route);
  if (previous && isNewest()) {
    trackQuizRouteGoBack(route, getIsWhiteListing());
    goTo(navigation, previous, {goBackProp: true});
  }
};

const openFirstQuestion = (isWhiteListing: boolean) =>
  onceCampusIsKnown(isStudent => {
    const {inviteFriendsScreenEnabled} = context.config.store.getState();
    const step = isStudent && inviteFriendsScreenEnabled ? 'InviteFriends' : 'NameQuestion';
    context.quiz.actions.setStep(step);
    trackQuizRoute(step, isWhiteListing);
  });

const goToQuiz = (_navigation: unknown, isWhiteListing: boolean) => {
  // On a slow network the member may have answered the first questions by now.
  if (!context.quiz.selectors.step) {
    resetQuizTemporaryData();
    forgetUnsavedAnswers();
    openFirstQuestion(isWhiteListing);
  }
  context.constants.actions.fetchStopWords(context.constants.store.getState());
  fetchQuizQuestions();
  saveAnswer('preferences', {
    ...(isWhiteListing && {partner: false, 'relationship-preference': 'monoamorous'}),
    'relationship-goals': allRelationshipGoalsValues,
  });
};

const continueQuiz = () => {
  const {step} = context.quiz.selectors;
  // Between the two parts the step names the chat, which is no question.
  const isQuestion = isRouteOf(RegistrationQuizRoutes, step);
  if (!isQuestion) {
    context.quiz.actions.setStep(RegistrationQuizRoutes.PartnerQuestion);
  }
  NavigationService.navigate(RootRoutes.RegistrationQuiz, {
    screen: isQuestion ? step : RegistrationQuizRoutes.LetMinglingBegin,
    initial: true,
  });
};

/** A promotion may have given premium for some days; the member hears of it first. */
const showFreePremium = () => {
  const {tags} = context.user.tags.selectors;
  const {subTtlDays = 0} = context.benefits.store.getState().promoCodeData;
  if (tags.includes(UserTagType.Subscription) && subTtlDays > 0) {
    safeSubscribe(whenNavigationIsReady(), () => {
      WaitingListHandlerService.shared().applySearchAvailableTagIfNeeded();
      NavigationService.navigate(AppRoutes.FreePremium);
    });
  }
};

const goToApp = (isWhiteListing: boolean) =>
  endPart(async () => {
    if (!isSignedIn()) {
      return;
    }
    trackQuizQuestionResult('AgreeAndContinue', undefined, isWhiteListing);
    saveUnsavedAnswers();
    context.user.profile.actions.get();
    FreePremiumAfterRegPopupService.shared().setCanDisplay(true);
    if (await applyPartTag(UserTagType.OnboardingComplete)) {
      context.quiz.actions.setStep(RegistrationQuizRoutes.AgreeAndContinue);
      showSomethingWentWrongAlert();
      return;
    }
    // Not before: whoever closes the application now must not begin again at the name.
    resetQuizTemporaryData();
    showFreePremium();
  });

/** Leads a new member through the questionnaire and keeps every answer on the way. */
export const QuizFillingHelper = {
  /** The questionnaire's stored values; see `PersistenceKeys`. */
  persistence,

  /** For an account that has just been made. */
  goToQuiz,
  /** For every member who signs in. */
  fetchQuizQuestions,
  /** From the application back to the question where the member left off. */
  continueQuiz,
  /** The end of the questionnaire. */
  goToApp,
  resetQuizTemporaryData,

  getQuestionsById,
  getQuestionParamsForRoute,
  setQuestionResult: ({questionId, answer = ''}: QuestionAnswer) =>
    context.quiz.actions.setQuizResult({questionId, answer}),
  answerToPreferenceAdapter,

  getNextRoute,
  /** A screen calls it when its step is done; `skip` leaves out the event of the answer. */
  onCompleteQuestion,
  onGoBack,

  trackQuizRoute,
  trackQuizQuestionResult,
  trackQuizRouteGoBack,
  trackQuizRouteSkip,
};
