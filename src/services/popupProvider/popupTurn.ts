import {Observable} from 'rxjs';
import {NavigationService} from '@/navigation/NavigationService';

/** Subscribing opens the popup's route; the end of the stream is its report. */
export type ShowPopup = (() => Observable<unknown>) | Observable<unknown>;

/** A popup that finds itself not due opens nothing. */
const LONGEST_OPENING = 2000;

/**
 * Opens a popup and completes once it is over: after its report its route must also have left the
 * top, since some report while they open. The back key closes a route without a report.
 */
export const popupTurn = (show: ShowPopup) =>
  new Observable<never>(subscriber => {
    const topBefore = NavigationService.getLastRoute();
    let route: string | undefined;
    let hasReported = false;

    const check = () => {
      const stack = NavigationService.currentStack();
      const top = stack.at(-1);
      route ??= top === topBefore ? undefined : top;
      if (route && (!stack.includes(route) || (hasReported && top !== route))) {
        subscriber.complete();
      }
    };
    const report = () => {
      hasReported = true;
      check();
    };
    subscriber.add(NavigationService.listen(check));
    const opening = setTimeout(() => route || subscriber.complete(), LONGEST_OPENING);
    subscriber.add(() => clearTimeout(opening));
    const popup = typeof show === 'function' ? show() : show;
    subscriber.add(popup.subscribe({complete: report, error: report}));
  });
