import {defer, EMPTY, filter, first, Observable, switchMap, tap} from 'rxjs';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {timeInterval} from '@/core/timeInterval';
import {NavigationService, Navigator} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';

/** A prompt that may be skipped comes back after this time. */
const PAUSE = 24 * timeInterval.hour;

const stored = () => Persistence.shared(PersistenceScopes.AppUpdating);

const isSkippablePromptDue = () =>
  stored()
    .loadAsync(PersistenceKeys.LastViewedTime)
    .then(
      time => !time || Date.now() - time >= PAUSE,
      () => true,
    );

/** Neither the start nor the questionnaire has the screen; it opens as soon as one does that has. */
const screenIsThere = () =>
  Navigator.shared().stack.pipe(filter(() => NavigationService.canOpen(AppRoutes.AppUpdating)));

const openPrompt = (canSkip: boolean) =>
  new Observable<true>(subscriber => {
    const onComplete = () => {
      subscriber.next(true);
      subscriber.complete();
    };
    NavigationService.navigate(AppRoutes.AppUpdating, {canSkip, onComplete});
  });

const shownPrompt = () => NavigationService.routeInStackWithName(AppRoutes.AppUpdating)?.params;

const isForcedPromptOnTop = () =>
  NavigationService.getLastRoute() === AppRoutes.AppUpdating && shownPrompt()?.canSkip === false;

/** The way back out of a prompt is fixed when it opens, so a forced one needs a screen of its own. */
const closeSkippablePrompt = () => {
  const prompt = shownPrompt();
  if (prompt?.canSkip) {
    NavigationService.navigate(AppRoutes.AppUpdating, prompt);
    NavigationService.pop();
  }
};

/**
 * Asks the member to update. Gives one value when the prompt was skipped, and none when it is not
 * due. Without `canSkip` there is no way past it, whichever screens show.
 */
export const showAppUpdating = (canSkip: boolean) =>
  canSkip
    ? defer(isSkippablePromptDue).pipe(
        switchMap(isDue => (isDue ? screenIsThere().pipe(first()) : EMPTY)),
        tap(() => {
          stored()
            .storeAsync(PersistenceKeys.LastViewedTime, Date.now())
            .catch(logFailure('Storing when the update was offered'));
        }),
        switchMap(() => openPrompt(true)),
      )
    : screenIsThere().pipe(
        filter(() => !isForcedPromptOnTop()),
        tap(closeSkippablePrompt),
        switchMap(() => openPrompt(false)),
      );
