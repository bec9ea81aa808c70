import {memo} from 'react';
import {Image, View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {DailyDropTimer} from './DailyDropTimer';
import {timerSize} from './timerSize';

type TimerWithWrapperProps = {endTime?: Date; onTimerFinished?: () => void};

export const TimerWithWrapper = memo(({endTime, onTimerFinished}: TimerWithWrapperProps) => (
  <View style={styles.frame}>
    <Image source={images.timerBackground()} style={styles.picture} />
    <LabelText text={strings['daily-drop-timer-title']} style={styles.title} />
    <DailyDropTimer endTime={endTime} onFinish={onTimerFinished} />
  </View>
));

const size = {width: timerSize(329), height: timerSize(160)};

const styles = createStyles({
  frame: {...size, alignSelf: 'center', justifyContent: 'center', gap: timerSize(14)},
  picture: {...size, position: 'absolute'},
  title: {
    fontSize: timerSize(20),
    lineHeight: timerSize(30),
    fontWeight: '600',
    textAlign: 'center',
  },
});
