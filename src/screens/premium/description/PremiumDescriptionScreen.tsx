/*
 * Lays out the benefits and a title above the purchase terms. One reason, read from the route,
 * goes to both the carousel and the terms, and the carousel's cross closes the screen through its
 * navigation object.
 */
import {View} from 'react-native';
import {closeScreen} from '@/components/modals/closeScreen';
import {TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {BenefitsCarousel} from '../benefits/BenefitsCarousel';
import {PremiumPage} from '../PremiumPage';
import {PurchaseTerms} from '../PurchaseTerms';

/** Where a subscriber comes in place of a purchase screen. */
export const PremiumDescriptionScreen = ({
  route,
  navigation,
}: ScreenProps<'PremiumDescription'>) => {
  // The default stands in for a missing reason only, since destructuring does not replace null.
  const {reason = PaymentReason.Manual} = route.params;
  return (
    <PremiumPage testID="premium-description">
      <View style={styles.top}>
        <BenefitsCarousel
          reason={reason}
          style={styles.carousel}
          onClosePress={() => closeScreen(navigation)}
        />
        <TitleText text={strings['premium-description-screen-title']} style={styles.title} />
      </View>
      <PurchaseTerms reason={reason} />
    </PremiumPage>
  );
};

/**
 * `flexGrow` gives the upper block whatever height the terms leave over.
 */
const styles = createStyles({
  top: {flexGrow: 1},
  carousel: {marginBottom: scaleSize(16)},
  title: {marginHorizontal: scaleSize(24), marginBottom: scaleSize(24), textAlign: 'center'},
});
