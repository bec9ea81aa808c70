import {memo} from 'react';
import {View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles} from '@/core/theme';
import {useTimer} from '@/hooks/useTimer';
import {strings} from '@/resources/strings';
import {timerSize} from './timerSize';

type DailyDropTimerProps = {endTime?: Date; onFinish?: () => void};

const DAYS_FROM_HOURS = 72;

/** A countdown as figures in boxes; a long one counts days. */
export const DailyDropTimer = memo(({endTime, onFinish}: DailyDropTimerProps) => {
  const {days, hours, minutes, seconds} = useTimer({endTime, onFinish});
  return (
    <View role="timer" style={styles.row}>
      {Number(hours) >= DAYS_FROM_HOURS ? (
        <>
          <Box text={days} />
          <Box text={strings.days.toUpperCase()} isWord />
        </>
      ) : (
        [hours, minutes, seconds].map((text, place) => (
          // A time that could not be read has no figures.
          <Box key={place} text={Number.isNaN(Number(text)) ? '--' : text} />
        ))
      )}
    </View>
  );
});

const Box = ({text, isWord}: {text: string; isWord?: boolean}) => (
  <View style={[styles.box, isWord && styles.wordBox]}>
    <LabelText text={text} style={styles.figure} />
  </View>
);

const styles = createStyles({
  row: {flexDirection: 'row', justifyContent: 'center', gap: timerSize(8)},
  box: {
    width: timerSize(90),
    height: timerSize(68),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: timerSize(14),
    backgroundColor: '$white',
  },
  wordBox: {width: timerSize(190)},
  // Larger than its box: a phone would otherwise break or cut the line to fit.
  figure: {
    position: 'absolute',
    width: timerSize(220),
    fontSize: timerSize(72),
    lineHeight: timerSize(108),
    fontWeight: '200',
    textAlign: 'center',
  },
});
