/*
 * Draws the discounted offer, while `useDiscountOffer` supplies the option, the purchase and the
 * way out. The urgency block stands above the purchase block and gets its maximum height from what
 * the bar and the measured purchase block leave. Until the packages are there, a spinner takes the
 * place of price, button and terms.
 */
import {View} from 'react-native';
import {HeaderCloseButton} from '@/components/buttons/HeaderCloseButton';
import {ActivityIndicator} from '@/components/indicators';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize, topInset} from '@/core/theme';
import {useHeightLeft} from '@/hooks/useHeightLeft';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {BuyButton} from '@/screens/purchases/BuyButton';
import {PremiumPage, pageHeight} from '../PremiumPage';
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
  // The bar's height is fixed and comes off at once; the purchase block depends on its texts, so
  // it reports its height through `onLayout`.
  const {heightLeft, measure} = useHeightLeft(pageHeight - BAR);
  // A `durationWeeks` of 1 selects the weekly texts; undefined, 0 or a missing option selects the
  // monthly ones.
  const texts = option?.durationWeeks ? WEEKLY : MONTHLY;
  // Packages may be loaded without an entry for the current id. The price is then blank, the
  // button has no `onPress` and the terms get no renewal text.
  const price = option?.priceWithSign ?? '';
  return (
    <PremiumPage testID="discount-offer">
      <View style={styles.bar}>
        <HeaderCloseButton onClosePress={close} />
      </View>
      <OfferUrgency maxHeight={heightLeft} />
      <View style={styles.bottom}>
        {isLoaded ? (
          <View style={styles.purchase} onLayout={measure('purchase')}>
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
          </View>
        ) : (
          <ActivityIndicator size="large" style={styles.spinner} />
        )}
      </View>
    </PremiumPage>
  );
};

/**
 * With a top inset of 47 the bar is 91 high, and the same 47 as padding leaves 44 for the button.
 */
const BAR = topInset + 44;

const styles = createStyles({
  bar: {height: BAR, paddingTop: topInset, justifyContent: 'center'},
  bottom: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    paddingHorizontal: scaleSize(24),
  },
  purchase: {gap: scaleSize(16)},
  price: {textAlign: 'center'},
  spinner: {alignSelf: 'center', marginVertical: 'auto'},
});
