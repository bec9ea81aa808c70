/*
 * Draws a city, or a title standing in for one, as a radio row with the premium badge. Whether it
 * can be pressed depends on the handler alone.
 */
import {Image, View} from 'react-native';
import {ItemHeight} from '@/components/answers/CheckboxItem';
import {TouchableWrapper} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {PremiumBadge} from '../PremiumBadge';

type CityRadioProps = {
  title: string;
  isActive?: boolean;
  /** Without it the row takes no touches. */
  onPress?: () => void;
};

export const CityRadio = ({title, isActive = false, onPress}: CityRadioProps) => {
  const content = (
    <>
      <Image source={isActive ? images.radioOn() : images.radioOff()} style={styles.radio} />
      <LabelText text={title} numberOfLines={2} style={styles.title} />
      <PremiumBadge />
    </>
  );
  // Makes the row a single element for screen readers, announced with its checked state.
  const asRadio = {accessible: true, role: 'radio', 'aria-checked': isActive} as const;
  // An active row without a handler is still announced as a checked radio. An inactive one gets no
  // role, so inside another button it does not pose as a second control.
  return onPress ? (
    <TouchableWrapper {...asRadio} style={styles.row} onPress={onPress}>
      {content}
    </TouchableWrapper>
  ) : (
    <View {...(isActive && asRadio)} style={styles.row}>
      {content}
    </View>
  );
};

const styles = createStyles({
  row: {minHeight: ItemHeight, flexDirection: 'row', alignItems: 'center'},
  radio: {width: scaleSize(24), height: scaleSize(24)},
  title: {flex: 1, marginLeft: scaleSize(18)},
});
