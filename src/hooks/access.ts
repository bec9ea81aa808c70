import {purchasePremiumState} from '@/core/state';
import {LocationCheckerService} from '@/services/locationChecker/LocationCheckerService';
import {LocationPermissionsService} from '@/services/locationPermissions/LocationPermissionsService';
import {NotificationState} from '@/services/waitingList/notificationState';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {context} from '@/stores/context';
import {useIsSubscriber} from './tags';
import {useObservable} from './useObservable';
import {useSelector} from './useSelector';

const isBlocked = (state: NotificationState) => state === NotificationState.WaitingListBlocked;

export const useIsWaitingListBlocked = () => {
  const waitingList = WaitingListHandlerService.shared();
  return isBlocked(
    useObservable(() => waitingList.shouldNotifyUser$, [waitingList], waitingList.shouldNotifyUser),
  );
};

export const getIsWaitingListBlocked = () =>
  isBlocked(WaitingListHandlerService.shared().shouldNotifyUser);

export const useDeclinedCount = () => useSelector(context.waitingList.selectors, 'declinedCount');

/** Undefined until the start has decided. */
export const useIsCampusStudentByLocation = () => {
  const checker = LocationCheckerService.shared();
  return useObservable(() => checker.isCampusStudent$, [checker], checker.isCampusStudent);
};

/** Undefined until the permission is settled. */
export const useIsLocationEnabled = () => {
  const service = LocationPermissionsService.shared();
  return useObservable(() => service.locationEnabled$, [service], service.locationEnabled);
};

/** Right after premium was bought the member is told what it brings. */
export const useShouldShowPremiumDescription = () => {
  const isSubscriber = useIsSubscriber();
  const wasBought = useObservable(
    () => purchasePremiumState.inCurrentSession$,
    [],
    purchasePremiumState.inCurrentSession,
  );
  return Boolean(isSubscriber && wasBought);
};
