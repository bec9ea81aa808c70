/*
 * Keeps the widget library behind `load`, which gives undefined where the service is missing, so
 * that the optional calls after it do nothing. The token stream loads the library anew for each
 * subscriber and forwards what its listener tells. Opening through an activity is reported first,
 * and then all running ones are ended.
 */
import {defer, Observable, switchMap} from 'rxjs';
import {logFailure} from '@/core/guard';
import {firebaseAnalytics} from '../firebaseAnalytics';
import {hasService} from '../hasService';
import type {LiveActivities} from './types';

/** Only iOS shows them, and only where the application was built with its widget. */
const load = async () => {
  if (hasService.liveActivities) {
    const {addPushToStartTokenListener} = await import('expo-widgets');
    const {orvelActivity} = await import('./orvelActivity');
    return {addPushToStartTokenListener, orvelActivity};
  }
};

const endAll = async () => {
  const running = (await load())?.orvelActivity.getInstances() ?? [];
  await Promise.all(running.map(activity => activity.end('immediate')));
};

export const liveActivities: LiveActivities = {
  pushTokenForStart$: defer(load).pipe(
    switchMap(
      widget =>
        new Observable<string>(subscriber => {
          // Without the library there is no listener, and the stream stays silent without
          // completing.
          const listener = widget?.addPushToStartTokenListener(event =>
            subscriber.next(event.activityPushToStartToken),
          );
          return () => listener?.remove();
        }),
    ),
  ),
  async initialize() {
    // Loading is enough, because importing `orvelActivity` runs its `createLiveActivity`.
    await load();
  },
  async startAndEndImmediately() {
    await (await load())?.orvelActivity.start({title: 'Orvel', text: ''}).end('immediate');
  },
  trackOpenAndEndAllActivities() {
    firebaseAnalytics.logEvent('live_activity_open', {});
    // The caller does not wait for the ending; a failure goes to the log.
    endAll().catch(logFailure('Ending the live activities'));
  },
};
