import {useEffect} from 'react';
import {debounceTime, filter, first, switchMap} from 'rxjs';
import {api} from '@/api';
import {showProfileDeletedAlert, showSomethingWentWrongAlert} from '@/components/alerts';
import {Flux} from '@/core/flux';
import {singleton} from '@/core/singleton';
import {compactMap, safeSubscribe} from '@/core/streams';
import {RedevuRouteParam} from '@/navigation/analyticsNames';
import {memberIdFrom, parseAddress} from '@/navigation/links/address';
import {APP_DOMAIN, USER_PROFILE_QUERY_PREFIX} from '@/navigation/links/linkConstants';
import {UrlWatcher} from '@/navigation/links/UrlWatcher';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes, HomeTabsRoutes} from '@/navigation/routes';
import {isLetIn$} from '@/services/verification/letIn';
import {context} from '@/stores/context';

/** The system may tell the same link in several ways; only the last of a burst opens. */
const BURST = 500;

const isProfileLink = (address: string) =>
  address.startsWith(`${APP_DOMAIN}/${USER_PROFILE_QUERY_PREFIX}`);

const sharedMember = (address: string) =>
  memberIdFrom(new URLSearchParams(parseAddress(address).query).get('userId'));

/** The member is signed in, let in and verified. */
const allowed = () =>
  context.identity.selectors.userId$.pipe(
    filter(Boolean),
    switchMap(() => isLetIn$),
    first(Boolean),
  );

const isDeleted = (error: unknown) =>
  (error as {response?: {status?: number}}).response?.status === 404;

const openProfile = async (userId: string, isWanted: () => boolean) => {
  try {
    const {data} = await api.user(userId).get();
    if (!isWanted()) {
      return;
    }
    if (data) {
      NavigationService.navigate(AppRoutes.ViewProfileModal, {
        userId,
        sourceFrom: RedevuRouteParam.Link,
      });
    } else {
      showProfileDeletedAlert();
    }
  } catch (error) {
    if (!isWanted()) {
      return;
    }
    if (isDeleted(error)) {
      showProfileDeletedAlert();
    } else {
      showSomethingWentWrongAlert();
    }
    NavigationService.navigate(HomeTabsRoutes.FeedTab);
  }
};

/** For whoever is signed in, or signs in next; not for another member after that one. */
const openWhenAllowed = (userId: string) => {
  const isWanted = Flux.shared().followMember();
  safeSubscribe(allowed(), () => isWanted() && openProfile(userId, isWanted));
};

/** Listens from its first use on: a link waits longer than a screen lives. */
const watchProfileLinks = singleton(() => {
  const shared$ = UrlWatcher.shared().url.pipe(
    filter(isProfileLink),
    debounceTime(BURST),
    compactMap(sharedMember),
  );
  return safeSubscribe(shared$, openWhenAllowed);
});

/** Opens the profiles that members share as links. */
export const useDynamicLinking = () => {
  useEffect(() => {
    watchProfileLinks();
  }, []);
};
