import {Redevu, RedevuEvents} from '@/analytics';
import {LinkButton} from '@/components/texts';
import {createStyles} from '@/core/theme';
import {useCurrentUserId} from '@/hooks/member';
import {useObservableAction} from '@/hooks/useObservableAction';
import {isIOS} from '@/platform/device';
import {Resources} from '@/resources';
import {type PaymentReason, PaymentReasonToRedevuReason} from '@/services/purchases/paymentReasons';
import {PurchasesRestoring} from '@/services/purchases/restoring/PurchasesRestoring';

/** The link under the buy buttons. Android has none: it restores by itself. */
export const RestorePurchases = ({reason}: {reason: PaymentReason}) => {
  const userId = useCurrentUserId();
  const restore = useObservableAction(
    () => PurchasesRestoring.shared(userId).restorePayments(),
    [userId],
  );
  const handlePress = () => {
    Redevu.trackEvent(RedevuEvents.RestorePurchasesClick, {
      source_from: PaymentReasonToRedevuReason[reason] ?? '',
    });
    restore();
  };

  return isIOS ? (
    <LinkButton
      title={Resources.strings['account-screen-restore-purchases-item-title']}
      style={styles.link}
      onPress={handlePress}
    />
  ) : null;
};

const styles = createStyles({link: {alignSelf: 'center'}});
