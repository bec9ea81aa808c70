import {filter, take} from 'rxjs';
import {LayoutReadyState} from './LayoutReadyState';

/** A screen that is opened before the application has taken the questionnaire's place is lost. */
export const whenNavigationIsReady = () =>
  LayoutReadyState.shared().navigationReady.pipe(filter(Boolean), take(1));
