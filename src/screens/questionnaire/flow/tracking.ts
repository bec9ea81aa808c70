import {Redevu} from '@/analytics/Redevu';
import {isQuestionAnswer, type StepAnswer} from './answers';
import type {QuizRoute} from './routeTable';
import {
  routeToClickNextEvent,
  routeToGoBackEvent,
  routeToShowPageEvent,
  routeToSkipEvent,
  routeToStepNumber,
  routeToStepNumberWhiteListing,
} from './stepEvents';

const track =
  (events: typeof routeToShowPageEvent) =>
  (route: QuizRoute, isWhiteListing = false, more = {}) => {
    const event = events[route];
    if (event) {
      const steps = isWhiteListing ? routeToStepNumberWhiteListing : routeToStepNumber;
      Redevu.trackEventLazy(event, {step: steps[route], ...more});
    }
  };

const trackClickNext = track(routeToClickNextEvent);

export const trackQuizRoute = track(routeToShowPageEvent);
export const trackQuizRouteGoBack = track(routeToGoBackEvent);
export const trackQuizRouteSkip = track(routeToSkipEvent);

export const trackQuizQuestionResult = (
  route: QuizRoute,
  answer: StepAnswer,
  isWhiteListing?: boolean,
) =>
  trackClickNext(route, isWhiteListing, {value: isQuestionAnswer(answer) ? answer.answer : answer});
