import {useEffect, useState} from 'react';
import {logFailure} from '@/core/guard';
import {lazyPart} from '@/core/lazyPart';
import {useSelector} from '@/hooks/useSelector';
import {useStore} from '@/hooks/useStore';
import {notificationsOf} from '@/services/inAppNotifications/LocalNotificationsModel';
import {context} from '@/stores/context';

const part = lazyPart(() => import('./Banner').then(module => module.Banner));

/** Lies over every screen and shows the signed-in member's banner. */
export const NotificationPopup = () => {
  const memberId = useSelector(context.identity.selectors, 'userId');
  return memberId ? <MemberNotifications key={memberId} memberId={memberId} /> : null;
};

const MemberNotifications = ({memberId}: {memberId: string}) => {
  const {store, actions} = notificationsOf(memberId);
  const {notification, banner} = useStore(store);
  const [Banner, setBanner] = useState(part.loaded);

  // The script comes with the first banner. One that cannot be drawn must not block the next.
  useEffect(() => {
    if (!notification || Banner) {
      return;
    }
    part.load().then(
      Loaded => setBanner(() => Loaded),
      error => {
        logFailure('Loading the banner')(error);
        actions.dismiss(notification);
      },
    );
  }, [notification, Banner, actions]);

  return (
    notification &&
    Banner && <Banner key={banner} entry={notification} onDismiss={actions.dismiss} />
  );
};
