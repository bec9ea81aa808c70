import {TouchableOpacity, View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {strings, type TextKey} from '@/resources/strings';
import {CardText, restingCard, Saving} from '@/screens/premium/buy/cardParts';
import type {VozizPackageOption} from './vozizOptions';

type VozizCardProps = Pick<
  VozizPackageOption,
  'amount' | 'pricePerEachWithSign' | 'priceWithSign' | 'discount'
> & {cardWidth: number; isActive: boolean; disabled: boolean; onPress: () => void};

export const ACTIVE_CARD_HEIGHT = scaleSize(135);

/** One package. It is chosen at once: Continue may be pressed right after it. */
export const VozizCard = ({cardWidth, isActive, disabled, onPress, ...option}: VozizCardProps) => {
  const line = (key: TextKey, value: string | number) => (
    <CardText
      text={strings.formatString(strings[key], value)}
      style={isActive && styles.activeText}
    />
  );
  return (
    <TouchableOpacity
      role="radio"
      aria-checked={isActive}
      disabled={disabled}
      style={[styles.card, isActive && styles.active, {width: cardWidth}]}
      onPress={onPress}
    >
      <View>
        {line('buy-voziz-screen-voziz', option.amount)}
        {line('buy-voziz-screen-each', option.pricePerEachWithSign)}
      </View>
      <View style={styles.bottom}>
        <Saving discount={option.discount} isLight={isActive} />
        {line('buy-premium-screen-price', option.priceWithSign)}
      </View>
    </TouchableOpacity>
  );
};

const styles = createStyles({
  card: {
    ...restingCard,
    minHeight: scaleSize(127),
    justifyContent: 'space-between',
    borderColor: '$black2',
    backgroundColor: 'transparent',
  },
  active: {minHeight: ACTIVE_CARD_HEIGHT, borderWidth: 0, backgroundColor: '$black'},
  bottom: {alignItems: 'center', gap: scaleSize(6)},
  activeText: {color: '$white'},
});
