import {asapScheduler, first, observeOn} from 'rxjs';
import {safeSubscribe} from '@/core/streams';
import {useNavigation} from '@/hooks/navigation';
import {useOnFocus} from '@/hooks/useOnFocus';
import {goToFeed} from '@/navigation/goToFeed';
import {backButton} from '@/platform/backButton';
import {NotificationState} from '@/services/waitingList/notificationState';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';

/** A screen that the back button does not leave, and that gives way once the member is let in. */
export const useHoldsMember = () => {
  const navigation = useNavigation();
  // Only on top: the camera and the premium screens above it need the back button.
  useOnFocus(() => backButton.onPress(() => true));

  // A subscription lets in without opening the feed, and an approval may come under another screen.
  useOnFocus(() => {
    const letIn$ = WaitingListHandlerService.shared().shouldNotifyUser$.pipe(
      first(state => state === NotificationState.NoNeedToNotify),
      // A link that has waited for this goes first.
      observeOn(asapScheduler),
    );
    const subscription = safeSubscribe(letIn$, () => navigation.isFocused() && goToFeed());
    return () => subscription.unsubscribe();
  });
};
