import {noteCall} from '../browserCalls';

export const PushNotificationCounter = {
  set: (count: number) => noteCall('badgeCounter', 'set', count),
  clear: () => noteCall('badgeCounter', 'clear'),
};
