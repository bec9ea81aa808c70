import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {animations} from '@/resources/animations';
import {strings} from '@/resources/strings';
import {Timer} from './Timer';
import {useTimerEndTime} from './useTimerEndTime';

/** The countdown during the member's hour, a sale afterwards. The price is the same in both. */
export const OfferUrgency = () => {
  const {endTime, timerFinished} = useTimerEndTime();
  const [hasRunOut, setRunOut] = useState(false);

  if (timerFinished || hasRunOut) {
    return (
      <View key="sale">
        <TitleText
          text={strings['buy-premium-with-discount-screen-title-2']}
          style={styles.title}
        />
        <VectorAnimation source={animations.saleAnimation()} style={styles.picture} />
      </View>
    );
  }
  return endTime === undefined ? null : (
    <View key="countdown">
      <TitleText text={strings['buy-premium-with-discount-screen-title']} style={styles.title} />
      <View style={[styles.picture, styles.clock]}>
        <VectorAnimation source={animations.sandClockAnimation()} style={StyleSheet.absoluteFill} />
        <LabelText text={strings['buy-premium-with-discount-screen-time-left']} />
        <Timer endTime={endTime} onFinish={() => withLayoutAnimation(setRunOut)(true)} />
      </View>
    </View>
  );
};

const styles = createStyles({
  title: {marginHorizontal: scaleSize(24), textAlign: 'center'},
  picture: {width: deviceWidth, height: (deviceWidth * 360) / 375},
  clock: {alignItems: 'center', justifyContent: 'center', gap: scaleSize(8)},
});
