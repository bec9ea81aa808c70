import {View} from 'react-native';
import {HeaderCloseButton} from '@/components/buttons/HeaderCloseButton';
import {ActivityIndicator} from '@/components/indicators';
import {TitleText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight, topInset} from '@/core/theme';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {PremiumPage} from '@/screens/premium/PremiumPage';
import {TermAndPrivacy} from '@/screens/premium/TermAndPrivacy';
import {BuyButton} from '@/screens/purchases/BuyButton';
import {RestorePurchases} from '@/screens/purchases/RestorePurchases';
import {useBuyVoziz} from './useBuyVoziz';
import {VozizBenefitsCarousel} from './VozizBenefitsCarousel';
import {ACTIVE_CARD_HEIGHT, VozizCard} from './VozizCard';

const INSET = scaleSize(24);
const GAP = scaleSize(8);
const cardWidth = (deviceWidth - 2 * INSET - 2 * GAP) / 3;

/** The shop: packages of Voziz, paid through the app store. */
export const BuyVozizScreen = ({route}: ScreenProps<'BuyVoziz'>) => {
  const {reason, packages, selected, select, buy, isBusy, close} = useBuyVoziz(route.params);
  return (
    <PremiumPage testID="buy-voziz">
      <View style={styles.header}>
        <HeaderCloseButton onClosePress={close} />
      </View>
      <TitleText text={strings['buy-voziz-screen-title']} style={styles.title} />
      <VozizBenefitsCarousel reason={reason} />
      <View style={styles.content}>
        {packages ? (
          <View role="radiogroup" style={styles.cards}>
            {packages.map(option => (
              <VozizCard
                key={option.invoice.sku}
                {...option}
                cardWidth={cardWidth}
                isActive={option.id === selected?.id}
                disabled={isBusy}
                onPress={() => select(option)}
              />
            ))}
          </View>
        ) : (
          <View style={styles.waiting}>
            <ActivityIndicator size="large" />
          </View>
        )}
        <BuyButton
          title={strings.continue}
          isBusy={isBusy}
          style={styles.button}
          onPress={selected && (() => buy(selected))}
        />
        <TermAndPrivacy />
        <RestorePurchases reason={reason} />
      </View>
    </PremiumPage>
  );
};

const styles = createStyles({
  header: {paddingTop: topInset},
  title: {textAlign: 'center'},
  content: {paddingTop: scaleSizeByHeight(20), paddingHorizontal: INSET},
  // A fourth package goes to a second row, where it can still be reached.
  cards: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    rowGap: GAP,
    minHeight: ACTIVE_CARD_HEIGHT,
  },
  waiting: {height: ACTIVE_CARD_HEIGHT, alignItems: 'center', justifyContent: 'center'},
  button: {marginTop: scaleSizeByHeight(20), marginBottom: scaleSizeByHeight(12)},
});
