/*
 * Renders the time left until a given moment as a row of three boxes. The counting is left to
 * `useTimer`, which also receives `onFinish`.
 */
import {View} from 'react-native';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useTimer} from '@/hooks/useTimer';

type TimerProps = {endTime: number; onFinish: () => void};

/** Hours, minutes and seconds, each in its box. */
export const Timer = ({endTime, onFinish}: TimerProps) => {
  const {hours, minutes, seconds} = useTimer({endTime: new Date(endTime), onFinish});
  // The same array feeds the boxes and the spoken label: 1, 59 and 30 read as "1:59:30", one
  // element instead of three.
  const numbers = [hours, minutes, seconds];
  return (
    <View accessible role="timer" aria-label={numbers.join(':')} style={styles.row}>
      {numbers.map((digits, place) => (
        <View key={place} style={styles.box}>
          <Text allowFontScaling={false} style={styles.digits}>
            {digits}
          </Text>
        </View>
      ))}
    </View>
  );
};

/**
 * The digits' line is 100 high in a box of 85, so once centred it stands out by 7.5 above and
 * below, before scaling.
 */
const styles = createStyles({
  row: {flexDirection: 'row', justifyContent: 'center', gap: scaleSize(8)},
  box: {
    width: scaleSize(108),
    height: scaleSize(85),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(15),
    backgroundColor: '$black',
  },
  digits: {
    height: scaleSize(100),
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(80),
    lineHeight: scaleSize(100),
    fontWeight: '300',
    color: '$white',
  },
});
