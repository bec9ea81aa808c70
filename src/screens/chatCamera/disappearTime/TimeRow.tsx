/*
 * Draws one row of the disappear-time wheel, with an icon for the two choices that are not a
 * number of seconds. The current row spells its text out at full strength, the others are faded
 * and shortened: 5000 reads "5 seconds" when current and "5" otherwise.
 */
import {Image, View} from 'react-native';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import type {DisappearTime} from '../cameraSettings';
import {chosenTimeText, secondsText} from './disappearTimes';

type TimeRowProps = {time: DisappearTime; isCurrent: boolean};

export const TimeRow = ({time, isCurrent}: TimeRowProps) => {
  // Both 0 and null are falsy and give an empty text, so away from the current row the icon alone
  // tells them apart.
  const shortText = time ? secondsText(time) : '';
  return (
    <View style={[styles.row, !isCurrent && styles.other]}>
      {time ? null : (
        <Image source={time === 0 ? images.eyeIcon() : images.infinityIcon()} style={styles.icon} />
      )}
      <Text allowFontScaling={false} numberOfLines={1} style={styles.text}>
        {isCurrent ? chosenTimeText(time) : shortText}
      </Text>
    </View>
  );
};

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(8),
  },
  other: {opacity: 0.25},
  icon: {width: scaleSize(27), height: scaleSize(27)},
  text: {fontFamily: '$brandFontFamily', fontSize: scaleSize(20), color: '$woodSmoke'},
});
