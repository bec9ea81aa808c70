/*
 * Draws the "Recently Online" row in one of two forms that share the same box and texts. The row
 * keeps no state: the owner says whether the box is ticked and whether the member subscribes, and
 * gets back either `onToggle` or `onOffer`.
 */
import {Image, TouchableOpacity, View} from 'react-native';
import {TouchableWrapper} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, hitSlop12, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {PremiumBadge} from '../PremiumBadge';

type FilterOnlineProps = {
  isTicked: boolean;
  isSubscriber: boolean;
  onToggle: () => void;
  onOffer: () => void;
};

/** A subscriber ticks its box; for anybody else the whole row leads to an offer. */
export const FilterOnline = ({isTicked, isSubscriber, onToggle, onOffer}: FilterOnlineProps) => {
  const title = strings['filters-online-checkbox-title'];
  // The box is only a picture. What a tap on it does depends on the touchable that is put around
  // it below.
  const box = (
    <Image
      source={isTicked ? images.checkIconActive() : images.checkIconBlack()}
      style={styles.box}
    />
  );
  const texts = (
    <View style={styles.texts}>
      <View style={styles.title}>
        <LabelText text={title} />
        <PremiumBadge />
      </View>
      <LabelText size="small" type="info" text={strings['filters-online-checkbox-subtitle']} />
    </View>
  );
  // For a subscriber only the box reacts, within 12 points around it, and it is announced as a
  // checkbox. Otherwise the row is one button, so a tap never changes the tick.
  return isSubscriber ? (
    <View style={styles.row}>
      <TouchableOpacity
        accessibilityRole="checkbox"
        accessibilityLabel={title}
        aria-checked={isTicked}
        hitSlop={hitSlop12}
        onPress={onToggle}
      >
        {box}
      </TouchableOpacity>
      {texts}
    </View>
  ) : (
    <TouchableWrapper accessibilityRole="button" style={styles.row} onPress={onOffer}>
      {box}
      {texts}
    </TouchableWrapper>
  );
};

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scaleSize(16),
    borderBottomWidth: 1,
    borderBottomColor: '$frenchLilacLight',
  },
  box: {width: scaleSize(24), height: scaleSize(24)},
  texts: {flex: 1, marginLeft: scaleSize(18)},
  title: {flexDirection: 'row', alignItems: 'center'},
});
