import {TouchableOpacity, View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {
  CardText,
  choiceProps,
  type PremiumCardProps,
  partPrice,
  restingCard,
  Saving,
} from './cardParts';
import {lengthText} from './optionTexts';

/** A subscription with its full price. */
export const PremiumCard = (props: PremiumCardProps) => {
  const {option, cardWidth, isActive} = props;
  return (
    <TouchableOpacity
      {...choiceProps(props)}
      style={[styles.card, isActive && styles.active, {width: cardWidth}]}
    >
      <View>
        <CardText text={lengthText(option)} />
        <CardText text={partPrice(props)} />
      </View>
      <View style={styles.bottom}>
        <Saving discount={option.discount} style={styles.saving} />
        <CardText
          text={strings.formatString(strings['buy-premium-screen-price'], option.priceWithSign)}
        />
      </View>
    </TouchableOpacity>
  );
};

const styles = createStyles({
  card: {...restingCard, height: scaleSize(127), justifyContent: 'space-between'},
  active: {height: scaleSize(135), borderColor: '$perfume', backgroundColor: '$perfume'},
  bottom: {alignItems: 'center'},
  saving: {marginBottom: scaleSize(8)},
});
