import {memo} from 'react';
import {Image, type StyleProp, View, type ViewStyle} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {useCountdownText} from './useCountdownText';

type WinnersCountdownProps = {
  endTime: Date;
  onTimerFinished?: () => void;
  style?: StyleProp<ViewStyle>;
};

export const WinnersCountdown = memo(({endTime, onTimerFinished, style}: WinnersCountdownProps) => {
  const countdown = useCountdownText(endTime, onTimerFinished);
  return (
    <View role="timer" style={[styles.row, style]}>
      <Image source={images.clock()} style={styles.clock} />
      <LabelText text={strings['daily-drop-winners-selected-in']} />
      <LabelText text={countdown} style={styles.countdown} />
    </View>
  );
});

const styles = createStyles({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scaleSize(6)},
  clock: {width: scaleSize(16), height: scaleSize(16)},
  // The digits differ in width; the room for the widest keeps the row from trembling.
  countdown: {
    minWidth: scaleSize(92),
    fontSize: scaleSize(20),
    lineHeight: scaleSize(30),
    fontWeight: '600',
  },
});
