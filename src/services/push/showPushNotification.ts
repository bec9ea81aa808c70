import {api} from '@/api';
import {appTheme} from '@/core/theme/appTheme';
import {isAndroid} from '@/platform/device';
import type {PushMessage} from '@/platform/messaging';
import {notifications} from '@/platform/notifications';
import {PushRegistration} from '@/services/pushTokens/PushRegistration';
import {changeStoredBadgeCount} from '@/services/pushTokens/storedBadgeCount';
import {HIGH_PRIORITY_CHANNEL_ID, NORMAL_PRIORITY_CHANNEL_ID} from './channels';
import {getImageUrlWithModifier} from './getImageUrlWithModifier';
import {MarketingPushLogger} from './MarketingPushLogger';
import {PushNotificationActions} from './PushNotificationActions';
import type {PushNotificationData} from './PushNotificationData';
import {PushNotificationsCenter} from './PushNotificationsCenter';

/** The messaging service gives an empty record for a message without fields. */
const fieldsOf = ({data}: PushMessage): PushNotificationData | undefined =>
  data && Object.keys(data).length > 0 ? data : undefined;

/** The retention service does not know the count, so its pushes add one. */
const nextCount = (data: PushNotificationData, stored: number) =>
  MarketingPushLogger.shared().isMarketingPush(data)
    ? stored + 1
    : Math.max(Number.parseInt(data.badge ?? '', 10) || 0, 0);

/** Nothing is shown: the application has its own banners. */
export const showPushNotificationForegroundTask = (message: PushMessage) => {
  const data = fieldsOf(message);
  if (data) {
    PushNotificationsCenter.shared().notificationReceived.next(data);
  }
};

/** On Android the application shows a push itself. */
export const showPushNotificationBackgroundTask = async (message: PushMessage) => {
  const data = fieldsOf(message);
  // What has waited for the network arrives before a token can be cancelled.
  if (!isAndroid || !data || PushRegistration.shared().isTokenSpoiled) {
    return;
  }
  const isHigh = data.importance === 'high';
  await notifications.show({
    title: data.title,
    text: data.text,
    priority: isHigh ? 'high' : 'default',
    channelId: isHigh ? HIGH_PRIORITY_CHANNEL_ID : NORMAL_PRIORITY_CHANNEL_ID,
    smallIcon: 'ic_stat_notify',
    color: appTheme.$brandNotificationsColor,
    largeIconUrl: data.image ? await getImageUrlWithModifier(data.image, api.server) : undefined,
    data,
  });
  await notifications.setBadge(await changeStoredBadgeCount(stored => nextCount(data, stored)));
  PushNotificationActions.shared().receive(data);
};
