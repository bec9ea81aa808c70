import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useAnimatedReaction} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {Blur} from '@/components/Blur';
import {createStyles} from '@/core/theme';
import {isIOS} from '@/platform/device';
import {MAX_BLUR_AMOUNT} from './swipeRules';
import type {PileMotion} from './usePileMotion';

type UserCardBlurProps = {motion: PileMotion; index: number};

/** `Blur` can do no more. */
const STRONGEST = 20;

const FollowingBlur = ({motion: {top, blurAmount}, index}: UserCardBlurProps) => {
  const [amount, setAmount] = useState(STRONGEST);
  useAnimatedReaction(
    () =>
      Math.min(Math.round(top.get() - index === 1 ? blurAmount.get() : MAX_BLUR_AMOUNT), STRONGEST),
    (now, before) => {
      if (now !== before) {
        scheduleOnRN(setAmount, now);
      }
    },
  );
  return <Blur type="light" amount={amount} style={StyleSheet.absoluteFill} />;
};

/** Veils a card below the top one. On iOS the next card clears as the top one is dragged away. */
export const UserCardBlur = (props: UserCardBlurProps) =>
  isIOS ? <FollowingBlur {...props} /> : <View style={styles.veil} />;

const styles = createStyles({veil: {flex: 1, backgroundColor: '$frenchLilacLight6'}});
