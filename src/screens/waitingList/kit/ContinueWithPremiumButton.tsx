import {Button} from '@/components/buttons';
import {goToFeed} from '@/navigation/goToFeed';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {NotificationState} from '@/services/waitingList/notificationState';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {context} from '@/stores/context';

const letIn = () => {
  // He may have followed a link from the end of the purchase.
  if (NavigationService.currentStack().includes(AppRoutes.BuyPremiumWithDiscount)) {
    goToFeed();
  }
  WaitingListHandlerService.shared().setNotificationState(NotificationState.NoNeedToNotify);
  context.waitingList.actions.setStep(null);
};

type ContinueWithPremiumButtonProps = {reason?: PaymentReason; track: () => void};

/** Sells the subscription at a discount; whoever pays waits no longer. */
export const ContinueWithPremiumButton = ({
  reason = PaymentReason.WaitingListDeclined,
  track,
}: ContinueWithPremiumButtonProps) => {
  const offer = () => {
    NavigationService.navigate(AppRoutes.BuyPremiumWithDiscount, {reason, onSuccess: letIn});
    track();
  };
  return <Button title={strings['continue-with-premium']} onPress={offer} />;
};
