import {View} from 'react-native';
import {HeaderCloseButton} from '@/components/buttons/HeaderCloseButton';
import {ActivityIndicator} from '@/components/indicators';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize, topInset} from '@/core/theme';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {BuyButton} from '@/screens/purchases/BuyButton';
import {PremiumPage} from '../PremiumPage';
import {PurchaseTerms} from '../PurchaseTerms';
import {OfferUrgency} from './OfferUrgency';
import {useDiscountOffer} from './useDiscountOffer';

const WEEKLY = {
  price: strings['buy-premium-with-discount-screen-price-week'],
  renewal: strings['buy-premium-with-discount-screen-subscription-details-week'],
};

const MONTHLY = {
  price: strings['buy-premium-with-discount-screen-prices'],
  renewal: strings['buy-premium-with-discount-screen-subscription-details'],
};

/** Premium as the way past the waiting list. */
export const BuyPremiumWithDiscountScreen = ({route}: ScreenProps<'BuyPremiumWithDiscount'>) => {
  const {reason, isLoaded, option, buy, isBusy, close} = useDiscountOffer(route.params);
  const texts = option?.durationWeeks ? WEEKLY : MONTHLY;
  const price = option?.priceWithSign ?? '';
  return (
    <PremiumPage testID="discount-offer">
      <View style={styles.bar}>
        <HeaderCloseButton onClosePress={close} />
      </View>
      <OfferUrgency />
      <View style={styles.bottom}>
        {isLoaded ? (
          <>
            <LabelText
              size="small"
              text={strings.formatString(texts.price, price, option?.doublePriceWithSign ?? '')}
              style={styles.price}
            />
            <BuyButton
              title={strings.continue}
              isBusy={isBusy}
              onPress={option && (() => buy(option))}
            />
            <PurchaseTerms
              reason={reason}
              renewal={option && strings.formatString(texts.renewal, price)}
            />
          </>
        ) : (
          <ActivityIndicator size="large" style={styles.spinner} />
        )}
      </View>
    </PremiumPage>
  );
};

const styles = createStyles({
  bar: {height: topInset + 44, paddingTop: topInset, justifyContent: 'center'},
  bottom: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: scaleSize(16),
    paddingHorizontal: scaleSize(24),
  },
  price: {textAlign: 'center'},
  spinner: {alignSelf: 'center', marginVertical: 'auto'},
});
