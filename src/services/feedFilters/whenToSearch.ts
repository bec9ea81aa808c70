import isEqual from 'fast-deep-equal';
import {combineLatest, distinctUntilChanged, filter, map, type Observable} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {context} from '@/stores/context';
import {AIUserAvailabilityService} from '../aiUser/AIUserAvailabilityService';
import {LocationRealmSwitcherService} from '../locationRealm/LocationRealmSwitcherService';
import {UserVerificationCheckerService} from '../verification/UserVerificationCheckerService';
import {NotificationState} from '../waitingList/notificationState';
import {WaitingListHandlerService} from '../waitingList/WaitingListHandlerService';
import {isEmpty, loadedFilters} from './filterStreams';

/** Whether the member may search among everybody. */
export const searchGate = () =>
  combineLatest({
    tags: context.user.tags.selectors.tags$,
    state: WaitingListHandlerService.shared().shouldNotifyUser$,
    isAISettled: AIUserAvailabilityService.shared().couldMakeSearchRequest$,
    isRealmSettled: LocationRealmSwitcherService.shared().couldMakeSearchRequest$,
    isSelfieDue: UserVerificationCheckerService.shared().verificationBlocked$,
  }).pipe(
    map(
      ({tags, state, isAISettled, isRealmSettled, isSelfieDue}) =>
        tags.includes(UserTagType.OnboardingComplete) &&
        state === NotificationState.NoNeedToNotify &&
        isAISettled &&
        isRealmSettled &&
        !isSelfieDue,
    ),
  );

const seesDemo = (tags: readonly string[], state: NotificationState) =>
  state === NotificationState.WaitingListBlocked
    ? tags.includes(UserTagType.OnboardingComplete) && tags.includes(UserTagType.WLMalShown)
    : state !== NotificationState.NoNeedToNotify &&
      tags.includes(UserTagType.OnboardingFirstPartComplete);

/** Whether the member, who is not let in yet, gets a taste of the feed. */
export const demoGate = () =>
  combineLatest(
    [context.user.tags.selectors.tags$, WaitingListHandlerService.shared().shouldNotifyUser$],
    seesDemo,
  );

/** Each new set of saved filters, while the gate is open. A gate that opens again repeats none. */
export const filtersToSearchWith = (isOpen$: Observable<boolean>) =>
  combineLatest([loadedFilters(), context.filters.selectors.searchParams$, isOpen$]).pipe(
    filter(([filters, searchParams, isOpen]) => isOpen && !isEmpty(filters) && !!searchParams),
    map(([filters]) => filters),
    distinctUntilChanged(isEqual),
  );
