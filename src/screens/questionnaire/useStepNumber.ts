import {useIsWhiteListing} from '@/hooks/member';
import {routeToStepNumber, routeToStepNumberWhiteListing} from './flow/stepEvents';

/** The `step` of a question's events. */
export const useStepNumber = (route: keyof typeof routeToStepNumber) =>
  (useIsWhiteListing() ? routeToStepNumberWhiteListing : routeToStepNumber)[route];
