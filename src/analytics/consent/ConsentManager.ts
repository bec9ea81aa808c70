/*
 * Finds out whether the member must be asked for consent, publishes the state through
 * `hasConsent$` and shows the consent layer until there is a decision. `start` feeds two streams:
 * one evaluates configuration, language and location into a state, the other joins that state with
 * the navigation and opens the layer without being asked. Both this and `showConsentLayer` end in
 * `show`, which registers listeners before it opens the layer. The listeners put the decision back
 * into the state, so trackers and later calls see it.
 */
import isEqual from 'fast-deep-equal';
import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  type Subscription,
  switchMap,
} from 'rxjs';
import {ConfigResolver} from '@/core/config';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {LayoutReadyState} from '@/navigation/LayoutReadyState';
import {Navigator} from '@/navigation/NavigationService';
import {consent} from '@/platform/consent';
import type {ConsentListeners, GoogleConsentType} from '@/platform/consent/types';
import {isAndroid, isIOS} from '@/platform/device';
import {firebaseAnalytics} from '@/platform/firebaseAnalytics';
import {DeviceLocale} from '@/services/deviceLocale/DeviceLocale';
import {DeviceLocation} from '@/services/deviceLocation/DeviceLocation';
import {context} from '@/stores/context';
import {Redevu} from '../Redevu';
import {RedevuEvents} from '../RedevuEvents';
import {cmpLog} from './cmpLog';
import {type ConsentOptions, type ConsentState, evaluateConsent} from './evaluateConsent';

/**
 * A button that is not listed here still counts as a decision, but no event is tracked for it.
 */
const DECISIONS: Record<string, RedevuEvents> = {
  save: RedevuEvents.ConsentAcceptPartial,
  acceptAll: RedevuEvents.ConsentAcceptAll,
  rejectAll: RedevuEvents.ConsentRejectAll,
};

const GOOGLE_TYPES: GoogleConsentType[] = [
  'analytics_storage',
  'ad_storage',
  'ad_user_data',
  'ad_personalization',
];

/** The layer also shows before anybody has signed in. */
const track = (event: RedevuEvents) =>
  context.identity.selectors.userId
    ? Redevu.trackEvent(event)
    : Redevu.trackEventWithoutAuth(event);

/**
 * Any other status, or none, stays undefined, so that it is not passed on as a refusal.
 */
const isGranted = (status?: string) =>
  status === 'granted' ? true : status === 'denied' ? false : undefined;

/**
 * The listeners can reach `goOn` by several ways, such as an error followed by a close. The same
 * wrapper is handed on when the layer reopens, so the work runs once over all of them.
 */
const once = (work?: () => void) => {
  let isDone = false;
  return () => {
    if (!isDone) {
      isDone = true;
      work?.();
    }
  };
};

/** Asks for consent to tracking where that is needed, and tells the trackers the outcome. */
export class ConsentManager {
  static readonly shared = singleton(() => new ConsentManager());

  private readonly hasConsentSubject = new BehaviorSubject<ConsentState>(undefined);
  readonly hasConsent$ = this.hasConsentSubject.asObservable();

  /**
   * While true, `show` returns at once. It is set by `showByItself` and cleared when the layer
   * closes, a button is pressed, the layer does not open, the navigation is not ready, or the
   * screen changes on iOS.
   */
  private isOpened = false;
  /** Where the layer was last shown by itself. */
  private previousScreen?: string;
  /**
   * Removes the listeners of the current showing; at most one set is registered.
   */
  private cmpUnsubscribe?: () => void;

  start(subscription: Subscription) {
    const config = ConfigResolver.shared();
    // Equal circumstances are not evaluated twice, and new ones drop an evaluation still under
    // way. Undefined is filtered out, so a state once known does not become unknown again.
    const evaluation = combineLatest({
      language: DeviceLocale.shared().language,
      location: DeviceLocation.shared().deviceLocation$,
      options: config.paramWithPath<ConsentOptions | null>('cmp-options'),
      isEnabled: config.paramWithPath<boolean>('features.cmp-enabled').pipe(map(Boolean)),
      countries: config.paramWithPath<string[]>('countries-eea'),
    }).pipe(
      distinctUntilChanged(isEqual),
      switchMap(async ({location, options, ...others}) =>
        others.language && location !== undefined && options !== undefined
          ? evaluateConsent({...others, location, options})
          : undefined,
      ),
      filter(state => state !== undefined),
    );
    subscription.add(safeSubscribe(evaluation, state => this.hasConsentSubject.next(state)));

    const surroundings = combineLatest({
      state: this.hasConsent$,
      isReady: LayoutReadyState.shared().navigationReady,
      screen: Navigator.shared().currentScreen,
    }).pipe(distinctUntilChanged(isEqual));
    // `showByItself` is an arrow property, so it can be passed without losing `this`.
    subscription.add(safeSubscribe(surroundings, this.showByItself));
  }

  /**
   * Runs `goOn` when the member may go on: at once when nothing is to be decided, else after the
   * decision. A service that fails keeps nobody from it.
   */
  showConsentLayer = (goOn?: () => void) => this.show(once(goOn));

  /** Members who came in without a decision are asked on the first screen, and until they decide. */
  private showByItself = (now: {state: ConsentState; isReady: boolean; screen: string}) => {
    if (!now.isReady) {
      this.isOpened = false;
      return;
    }
    // True and null need no question, and with undefined it is not known yet whether there is one.
    if (now.state !== false) {
      return;
    }
    // On iOS a change of screens closes the layer without a word.
    if (isIOS && now.screen !== this.previousScreen) {
      this.isOpened = false;
    }
    // The flag must be set after this call: `show` checks it synchronously, before its first
    // await, and would return if it were already true.
    this.showConsentLayer();
    this.isOpened = true;
    this.previousScreen = now.screen;
  };

  private async show(goOn: () => void) {
    if (this.isOpened) {
      return;
    }
    this.stopListening();
    // Listeners are registered after this wait, so a second call can get ahead during it; hence
    // the second `stopListening` below.
    if (await this.isDecided()) {
      goOn();
      return;
    }
    // Another call may have come here first.
    this.stopListening();
    // Registered before the layer opens, so that its `onOpen` is not missed.
    this.cmpUnsubscribe = consent.addEventListeners(this.listenersFor(goOn));
    consent.openConsentLayer();
  }

  private stopListening() {
    this.cmpUnsubscribe?.();
    this.cmpUnsubscribe = undefined;
  }

  private async isDecided() {
    const state = this.hasConsentSubject.value;
    if (state || state === null) {
      return true;
    }
    // Asked for false and undefined alike. A failure counts as decided here, which lets the member
    // go on.
    return consent.hasConsent().catch(() => true);
  }

  private listenersFor(goOn: () => void): ConsentListeners {
    return {
      onOpen: () => track(RedevuEvents.ConsentShowPage),
      onClose: () => {
        // Cleared before `show`, which would otherwise return without reopening. After a button
        // `show` finds the decision and runs `goOn` instead.
        this.isOpened = false;
        // Opens again until there is a decision.
        this.show(goOn);
        if (isAndroid) {
          track(RedevuEvents.ConsentClose);
        }
      },
      onButtonClicked: button => {
        this.isOpened = false;
        if (button) {
          // True for 'rejectAll' as well: the state says that there is a decision, not which one.
          // What was granted goes to Firebase through `onGoogleConsentUpdated`.
          this.hasConsentSubject.next(true);
        }
        const event = DECISIONS[button];
        if (event) {
          track(event);
        }
      },
      onError: (errorType, error) => {
        goOn();
        cmpLog('onError', {error, errorType});
      },
      onNotOpened: () => {
        this.isOpened = false;
        goOn();
        cmpLog('onNotOpened');
      },
      // With 'granted' for analytics_storage and 'denied' for ad_storage, Firebase gets true and
      // false, and undefined for types without a status.
      onGoogleConsentUpdated: statuses =>
        firebaseAnalytics.setConsent(
          Object.fromEntries(GOOGLE_TYPES.map(type => [type, isGranted(statuses[type])])),
        ),
    };
  }
}
