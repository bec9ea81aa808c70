/*
 * Stacks the legal links and the control for restoring purchases under an optional renewal
 * sentence. Outside Android a given `renewal` is ignored.
 */
import {View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {isAndroid} from '@/platform/device';
import {RestorePurchases} from '@/screens/purchases/RestorePurchases';
import type {PaymentReason} from '@/services/purchases/paymentReasons';
import {TermAndPrivacy} from './TermAndPrivacy';

type PurchaseTermsProps = {
  reason: PaymentReason;
  /** How the subscription renews, which Google Play wants said; the links end its sentence. */
  renewal?: string;
};

/**
 * The sentence must stay directly above `TermAndPrivacy`, whose links complete it. `reason` is
 * only passed on to `RestorePurchases`.
 */
export const PurchaseTerms = ({reason, renewal}: PurchaseTermsProps) => (
  <View>
    {isAndroid && renewal ? <LabelText size="small" text={renewal} style={styles.renewal} /> : null}
    <TermAndPrivacy />
    <RestorePurchases reason={reason} />
  </View>
);

const styles = createStyles({
  renewal: {fontSize: scaleSize(12), lineHeight: scaleSize(18), textAlign: 'center'},
});
