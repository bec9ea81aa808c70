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

/** A subscription with its free days on a tab; the full price stands below the row. */
export const PremiumCardWithTrial = (props: PremiumCardProps) => {
  const {option, cardWidth, isActive} = props;
  const days = option.trialPeriod?.days;
  return (
    <TouchableOpacity {...choiceProps(props)} style={{width: cardWidth}}>
      {days ? (
        <View style={[styles.tab, isActive && styles.activeTab]}>
          <CardText text={strings.formatString(strings['buy-premium-screen-days-free'], days)} />
        </View>
      ) : null}
      <View style={[styles.card, isActive && styles.active]}>
        <CardText text={lengthText(option)} />
        <Saving discount={option.discount} />
        <CardText text={partPrice(props)} />
      </View>
    </TouchableOpacity>
  );
};

const styles = createStyles({
  tab: {
    position: 'absolute',
    top: scaleSize(-24),
    right: 0,
    left: 0,
    height: scaleSize(64),
    borderRadius: 18,
  },
  activeTab: {paddingTop: scaleSize(4), backgroundColor: '$perfume'},
  card: {...restingCard, height: scaleSize(123), justifyContent: 'center', gap: scaleSize(6)},
  active: {height: scaleSize(131), borderWidth: 4, borderColor: '$perfume', borderRadius: 20},
});
