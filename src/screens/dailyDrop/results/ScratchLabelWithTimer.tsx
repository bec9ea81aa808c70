import {memo} from 'react';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {strings} from '@/resources/strings';
import {Pill} from '../game/Pill';
import {useCountdownText} from '../kit/useCountdownText';

type Props = {timerEndTime: Date; onTimerFinished: () => void};

export const ScratchLabelWithTimer = memo(({timerEndTime, onTimerFinished}: Props) => {
  const countdown = useCountdownText(timerEndTime, onTimerFinished);
  const text = strings.formatString(strings['daily-drop-results-scratch-in'], countdown);
  return <Pill isWarning text={text} style={styles.label} />;
});

const styles = createStyles({
  // As wide as its widest digits, so that it stands still.
  label: {minWidth: scaleSize(224), marginBottom: scaleSizeByHeight(16)},
});
