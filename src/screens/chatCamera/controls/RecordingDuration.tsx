/*
 * Shows how long the current recording has lasted, as a clock on a dark pill. An effect runs a
 * timer while isRecording is true and sets the seconds that the text is made from.
 */
import {useEffect, useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {timeInterval} from '@/core/timeInterval';
import {padded} from '@/core/utilities/calendar';
import {Glass} from './Glass';

/**
 * 3725 seconds give 1.03, 2.08 and 5, rounded down to 1 hour, 2 minutes and 5 seconds.
 */
const clockText = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map(part => padded(Math.floor(part)))
    .join(':');

type RecordingDurationProps = {style?: StyleProp<ViewStyle>; isRecording: boolean};

export const RecordingDuration = ({style, isRecording}: RecordingDurationProps) => {
  const [seconds, setSeconds] = useState(0);

  useEffect(() => {
    if (!isRecording) {
      return;
    }
    // The time is measured from the start and not counted in ticks, so late ticks do not add up.
    // Rounding keeps a tick at 2998 ms on 3.
    const start = Date.now();
    const ticks = setInterval(
      () => setSeconds(Math.round((Date.now() - start) / timeInterval.second)),
      timeInterval.second,
    );
    // Also runs when the recording stops, so the clock is back at zero before the next one.
    return () => {
      clearInterval(ticks);
      setSeconds(0);
    };
  }, [isRecording]);

  return (
    <View style={[styles.pill, style]}>
      <Glass />
      <Text role="timer" allowFontScaling={false} style={styles.time}>
        {clockText(seconds)}
      </Text>
    </View>
  );
};

const styles = createStyles({
  pill: {width: scaleSize(97), borderRadius: scaleSize(16), overflow: 'hidden'},
  time: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(18),
    lineHeight: scaleSize(32),
    textAlign: 'center',
    color: '$white',
  },
});
