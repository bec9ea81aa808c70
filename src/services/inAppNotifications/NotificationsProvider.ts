import {useEffect} from 'react';
import {filter, map, merge} from 'rxjs';
import {isOwnId} from '@/api/adapters';
import {ApiMessageDeliveryStatus, UserEventType} from '@/api/enumerations';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {WsEventType} from '@/api/realtime/wsEventType';
import {safeSubscribe} from '@/core/streams';
import {useConfigValues} from '@/hooks/configValues';
import {context} from '@/stores/context';
import {otherMemberOf} from '@/stores/shared/otherMember';
import {type InAppNotification, NotificationPriority, NotificationType} from './inAppNotification';
import {UserNotifying} from './UserNotifying';

const news = (chatsEnabled: boolean) => {
  const inbox = EventsInbox.shared();
  return merge(
    inbox.events(WsEventType.Message).pipe(
      filter(
        ({status, sender}) =>
          chatsEnabled && status === ApiMessageDeliveryStatus.Delivered && !isOwnId(sender),
      ),
      map(payload => ({type: NotificationType.UnansweredMessage, payload})),
    ),
    inbox
      .events(WsEventType.TaskNotificationsOnlineUserSend)
      .pipe(map(payload => ({type: NotificationType.UserOnline, payload}))),
    inbox.events(WsEventType.UserEventsAdded).pipe(
      filter(({type}) => type === UserEventType.Like),
      map(event => ({type: NotificationType.Like, payload: {userId: otherMemberOf(event)}})),
    ),
  );
};

const raise = (notification: InAppNotification) => {
  const {userId} = context.identity.selectors;
  if (userId) {
    UserNotifying.shared(userId).notifyUser(notification, NotificationPriority.Normal);
  }
};

/** Raises a banner for a message, a like and a member who has come online. */
export const NotificationsProvider = () => {
  const {chatsEnabled = true} = useConfigValues<{chatsEnabled: boolean}>({
    chatsEnabled: 'features.chats-enabled',
  });
  useEffect(() => {
    const subscription = safeSubscribe(news(chatsEnabled), raise);
    return () => subscription.unsubscribe();
  }, [chatsEnabled]);
  return null;
};
NotificationsProvider.displayName = 'service.notifications-provider';
