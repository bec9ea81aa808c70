/*
 * Shows either a running countdown or a sale picture, shrunk to the height its parent allows. The
 * deadline comes from `useTimerEndTime`, and the title's measured height is taken into account
 * before the picture is scaled.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useHeightLeft} from '@/hooks/useHeightLeft';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {animations} from '@/resources/animations';
import {strings} from '@/resources/strings';
import {Timer} from './Timer';
import {useTimerEndTime} from './useTimerEndTime';

/**
 * Keeps the picture's proportions: a device 375 wide gives a height of 360.
 */
const HEIGHT = (deviceWidth * 360) / 375;
/** Smaller than this share of it the clock could not be read. */
const LEAST = 0.6;

/** The countdown during the member's hour, a sale afterwards. The price is the same in both. */
export const OfferUrgency = ({maxHeight}: {maxHeight: number}) => {
  const {heightLeft, measure} = useHeightLeft(maxHeight);
  // With a `HEIGHT` of 360, 270 left gives 0.75, 180 gives 0.6 instead of 0.5, and 500 gives 1.
  const scale = Math.min(1, Math.max(LEAST, heightLeft / HEIGHT));
  // A transform does not change the space taken in the layout, so negative margins give it back.
  // At 0.75 of 360 each is -45, leaving 270.
  const shrunk = {marginVertical: ((scale - 1) * HEIGHT) / 2, transform: [{scale}]};
  const {endTime, timerFinished} = useTimerEndTime();
  const [hasRunOut, setRunOut] = useState(false);

  // One flag covers a deadline already past when loaded, the other one that passes on view. This
  // check comes first because `endTime` stays set after the countdown ends.
  if (timerFinished || hasRunOut) {
    return (
      <View key="sale">
        <TitleText
          text={strings['buy-premium-with-discount-screen-title-2']}
          style={styles.title}
          onLayout={measure('title')}
        />
        <VectorAnimation source={animations.saleAnimation()} style={[styles.picture, shrunk]} />
      </View>
    );
  }
  return endTime === undefined ? null : (
    <View key="countdown">
      <TitleText
        text={strings['buy-premium-with-discount-screen-title']}
        style={styles.title}
        onLayout={measure('title')}
      />
      <View style={[styles.picture, styles.clock, shrunk]}>
        <VectorAnimation source={animations.sandClockAnimation()} style={StyleSheet.absoluteFill} />
        <LabelText text={strings['buy-premium-with-discount-screen-time-left']} />
        <Timer endTime={endTime} onFinish={() => withLayoutAnimation(setRunOut)(true)} />
      </View>
    </View>
  );
};

const styles = createStyles({
  title: {marginHorizontal: scaleSize(24), textAlign: 'center'},
  picture: {width: deviceWidth, height: HEIGHT},
  clock: {alignItems: 'center', justifyContent: 'center', gap: scaleSize(8)},
});
