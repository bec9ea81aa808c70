import {forkJoin, lastValueFrom} from 'rxjs';
import {ignoreFailure} from '@/core/guard';
import {within} from '@/core/within';
import {
  LiveActivityPushNotificationsTokenActualizer,
  UserPushNotificationsTokenActualizer,
} from './TokenActualizer';

export const pushAddresses = () => [
  UserPushNotificationsTokenActualizer.shared(),
  LiveActivityPushNotificationsTokenActualizer.shared(),
];

/** The requests are on their way with the member's token, also when nobody waits any longer. */
const LONGEST_REMOVAL = 1500;

export const removePushAddresses = (userId: string) => {
  const removals = forkJoin(pushAddresses().map(address => address.clear(userId)));
  return within(LONGEST_REMOVAL, lastValueFrom(removals)).catch(ignoreFailure);
};
