import {context} from '@/stores/context';
import {NotificationPriority, NotificationType} from './inAppNotification';
import {UserNotifying} from './UserNotifying';

export const showCopiedInApp = () => {
  const {userId} = context.identity.selectors;
  if (userId) {
    UserNotifying.shared(userId).notifyUser(
      {type: NotificationType.Copy},
      NotificationPriority.High,
    );
  }
};
