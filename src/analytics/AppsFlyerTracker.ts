/*
 * Reports events to AppsFlyer, but only after a fixed sequence: configuration, initialisation, a
 * known consent state, then begin. registerListeners comes before start, and trackEvent drops
 * everything until begin has set trackerEnabled. From then on the tracker also passes on the
 * member's id and saves the device's id as a tag of the member.
 */
import {
  combineLatest,
  distinctUntilChanged,
  filter,
  first,
  type Subscription,
  switchMap,
} from 'rxjs';
import {buildSettings, ConfigResolver} from '@/core/config';
import {ignoreFailure} from '@/core/guard';
import {Logger} from '@/core/logging';
import {singleton} from '@/core/singleton';
import {safeSubscribe, unwrap} from '@/core/streams';
import {attribution} from '@/platform/attribution';
import type {LinkReport} from '@/platform/attribution/types';
import {context} from '@/stores/context';
import {AppsFlyerEvent} from './AppsFlyerEvent';
import {ConsentManager} from './consent/ConsentManager';
import {type EventValues, trackGenderTwin, withTimestamp} from './trackerEvents';

/**
 * These can be logged a second time, under the name that trackGenderTwin hands back, with the same
 * values and timestamp.
 */
const EVENTS_WITH_GENDER: AppsFlyerEvent[] = [
  AppsFlyerEvent.CompleteRegistration,
  AppsFlyerEvent.FirstPurchase,
  AppsFlyerEvent.CreditPurchase,
  AppsFlyerEvent.SerpFirstOpen,
  AppsFlyerEvent.VisitorsFirstOpen,
];

const initialize = async (appId: string, devKey: string) => {
  try {
    await attribution.initialize({appId, devKey, linkDomain: buildSettings.appHost});
  } catch (error) {
    // The failure ends here so that the stream in start goes on: consent is still awaited and
    // begin still runs.
    console.error('The attribution service was not initialised', error);
  }
};

/** Tells the attribution service what members do, once their consent state is known. */
export class AppsFlyerTracker {
  static readonly shared = singleton(() => new AppsFlyerTracker());

  /** What happens before the service has started is not reported later either. */
  private trackerEnabled = false;

  /** To be called before `start`, or the link that opened the application is missed. */
  registerListeners(onLink: (report: LinkReport) => void) {
    attribution.listen({
      onLink,
      onFailure: error =>
        Logger.shared().error({
          service: 'AppsflyerService',
          message: 'on-install-conversion-failure',
          payload: {error},
        }),
    });
  }

  /** Without an account in the configuration the service is never loaded. */
  start(subscription: Subscription) {
    const config = ConfigResolver.shared();
    // Both values must be non-empty to pass. The first consent state other than undefined
    // completes the stream, so begin runs at most once for a call of start; false is passed on as
    // undecided.
    const ready$ = combineLatest([
      config.paramWithPath<string>('iosAppId'),
      config.paramWithPath<string>('appsFlyerDevKey'),
    ]).pipe(
      filter((account): account is [string, string] => account.every(Boolean)),
      switchMap(([appId, devKey]) => initialize(appId, devKey)),
      switchMap(() => ConsentManager.shared().hasConsent$),
      first(state => state !== undefined),
    );
    subscription.add(safeSubscribe(ready$, state => this.begin(state === false)));
  }

  trackEvent(event: AppsFlyerEvent, params?: EventValues) {
    if (!this.trackerEnabled) {
      return;
    }
    const values = withTimestamp(params);
    attribution.logEvent(event, values);
    if (EVENTS_WITH_GENDER.includes(event)) {
      trackGenderTwin(event, name => attribution.logEvent(name, values));
    }
  }

  private begin(isUndecided: boolean) {
    attribution.start({isUndecided});
    this.trackerEnabled = true;
    const {userId$} = context.identity.selectors;
    safeSubscribe(userId$.pipe(unwrap(), distinctUntilChanged()), attribution.setCustomerUserId);

    // The server names the installation to the service by this tag of the member.
    const {appsFlyerIdTag$} = context.user.tags.selectors;
    // Yields the device id only if it differs from the member's tag. Without a member or with an
    // undefined tag the device is not asked, and the filter drops the falsy result. Once the tag
    // equals the id nothing more comes through, so saving it does not loop.
    const unsavedId$ = combineLatest([userId$, appsFlyerIdTag$]).pipe(
      switchMap(async ([memberId, tag]) => {
        const isTagKnown = memberId && tag !== undefined;
        const deviceId = isTagKnown && (await attribution.deviceId().catch(ignoreFailure));
        return deviceId === tag ? undefined : deviceId;
      }),
      filter(Boolean),
    );
    safeSubscribe(unsavedId$, id => context.user.tags.actions.applyAppsFlyerIdTag(id));
  }
}
