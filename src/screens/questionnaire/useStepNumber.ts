import {useIsWhiteListing} from '@/hooks/member';
import type {QuizRoute} from './flow/routeTable';
import {routeToStepNumber, routeToStepNumberWhiteListing} from './flow/stepEvents';

/** The `step` of a question's events. */
export const useStepNumber = (route: QuizRoute) =>
  (useIsWhiteListing() ? routeToStepNumberWhiteListing : routeToStepNumber)[route];
