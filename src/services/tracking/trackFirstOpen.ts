/*
 * Reports a member's first opening of a tab, with two guards against repeats: a set in memory
 * spares further lookups while the application runs, and a stored flag holds across restarts. The
 * flag is stored after the events are sent, so a failure in between can send them again but does
 * not lose them.
 */
import {AppsFlyerEvent, FirebaseEvent, Redevu, RedevuEvents} from '@/analytics';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {FirebaseTracker} from '@/analytics/FirebaseTracker';
import {UserGender} from '@/api/enumerations';
import {Flux} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {context} from '@/stores/context';

/** Where each tab notes that it was opened, by the name that its events begin with. */
const FLAGS = {
  Serp: (memberId: string) =>
    Persistence.shared(PersistenceScopes.Feed, memberId).value(
      PersistenceKeys.FeedFirstOpenTracked,
    ),
  Visitors: (memberId: string) =>
    Persistence.shared(PersistenceScopes.ProfileVisitors, memberId).value(
      PersistenceKeys.ProfileVisitorsFirstOpenTracked,
    ),
};

type Tab = keyof typeof FLAGS;
type Values = {realm?: string};

const lookedUp = new Set<string>();

const trackUnlessNoted = async (tab: Tab, memberId: string, values?: Values) => {
  // Taken before the load, so that a change of member meanwhile is noticed; the gender below is
  // read from the current profile.
  const isSameMember = Flux.shared().followMember();
  const wasOpened = FLAGS[tab](memberId);
  if ((await wasOpened.load()) || !isSameMember()) {
    return;
  }
  // Serp gives SerpFirstOpen, and for a man also SerpFirstOpenMale.
  const event = `${tab}FirstOpen` as const;
  Redevu.trackEvent(RedevuEvents[event], values);
  FirebaseTracker.shared().trackEvent(FirebaseEvent[event], values);
  AppsFlyerTracker.shared().trackEvent(AppsFlyerEvent[event], values);
  const {gender} = context.user.profile.selectors;
  if (gender === UserGender.Male) {
    Redevu.trackEvent(RedevuEvents[`${event}Male`], values);
  } else if (gender === UserGender.Female) {
    Redevu.trackEvent(RedevuEvents[`${event}Female`], values);
  }
  await wasOpened.store(true);
};

/** Tells all trackers when a member opens a tab for the first time on this device. */
export const trackFirstOpen = (tab: Tab, memberId: string, values?: Values) => {
  const visit = `${tab} ${memberId}`;
  if (!lookedUp.has(visit)) {
    // Added before anything is awaited, so two quick openings make one lookup.
    lookedUp.add(visit);
    trackUnlessNoted(tab, memberId, values).catch(error => {
      // Forgotten again, so that the next opening can retry.
      lookedUp.delete(visit);
      logFailure('Tracking the first opening of a tab')(error);
    });
  }
};
