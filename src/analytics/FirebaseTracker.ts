/*
 * Passes events, screen views and user data on to Firebase Analytics, and switches collection on
 * by the first consent state that is known. Creating the tracker is enough to subscribe to that
 * state; when it is false, collection is not switched on by this tracker. Events get a timestamp
 * on their way, and a few are logged again under a gendered name as soon as the gender is known.
 */
import {first} from 'rxjs';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {firebaseAnalytics} from '@/platform/firebaseAnalytics';
import {ConsentManager} from './consent/ConsentManager';
import type {ConsentState} from './consent/evaluateConsent';
import {FirebaseEvent} from './FirebaseEvent';
import {type EventValues, trackGenderTwin, withTimestamp} from './trackerEvents';

/**
 * With the gender 'mal', 'complete_registration' is followed by 'complete_registration_male'.
 */
const EVENTS_WITH_GENDER: FirebaseEvent[] = [
  FirebaseEvent.EcommercePurchaseFirst,
  FirebaseEvent.CompleteRegistration,
  FirebaseEvent.SerpFirstOpen,
  FirebaseEvent.VisitorsFirstOpen,
];

export class FirebaseTracker {
  static readonly shared = singleton(() => new FirebaseTracker());

  constructor() {
    // Collection goes by the first state of a run; what the member decides later counts from the
    // next start on.
    const known = ConsentManager.shared().hasConsent$.pipe(first(state => state !== undefined));
    safeSubscribe(known, state => this.startCollection(state));
  }

  trackEvent(event: FirebaseEvent, params?: EventValues) {
    // Both log calls share this copy, so a twin that waits for the profile still has the time of
    // its event.
    const values = withTimestamp(params);
    firebaseAnalytics.logEvent(event, values);
    if (EVENTS_WITH_GENDER.includes(event)) {
      trackGenderTwin(event, name => firebaseAnalytics.logEvent(name, values));
    }
  }

  trackScreenChange(screenName: string) {
    firebaseAnalytics.logScreenView(screenName);
  }

  setUserId(id: string) {
    firebaseAnalytics.setUserId(id);
  }

  setUserProperty(name: string, value: string) {
    firebaseAnalytics.setUserProperty(name, value);
  }

  private async startCollection(state: ConsentState) {
    if (state === false) {
      return;
    }
    // Reached with true and with null; only null goes on to grant everything.
    await firebaseAnalytics.setAnalyticsCollectionEnabled(true);
    if (state === null) {
      // Nobody has to be asked here. Otherwise the consent layer has set what was chosen.
      firebaseAnalytics.setConsent({
        analytics_storage: true,
        ad_storage: true,
        ad_user_data: true,
        ad_personalization: true,
      });
    }
  }
}
