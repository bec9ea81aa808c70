import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {TransitionView} from '@/components/motion/TransitionView';
import {createStyles} from '@/core/theme';

const WAIT_FOR_PHOTO = 400;
const FADE = 200;

type CoverStage = 'down' | 'lifting' | 'gone';

/** The first cards stay covered until the first photo is there, but not for long. */
export const useCover = (hasCards: boolean) => {
  const [stage, setStage] = useState<CoverStage>('down');
  if (stage !== 'down' && !hasCards) {
    setStage('down');
  }
  useEffect(() => {
    if (!hasCards || stage === 'gone') {
      return;
    }
    const timer =
      stage === 'down'
        ? setTimeout(() => setStage('lifting'), WAIT_FOR_PHOTO)
        : setTimeout(() => setStage('gone'), FADE);
    return () => clearTimeout(timer);
  }, [hasCards, stage]);
  return {stage, lift: () => setStage(now => (now === 'down' ? 'lifting' : now))};
};

/** Black with the loading animation. It fades away over the first cards, and returns when they go. */
export const ActivityIndicatorWithContainer = ({stage}: {stage: CoverStage}) =>
  stage !== 'gone' && (
    <TransitionView
      testID="feed-loading"
      style={[StyleSheet.absoluteFill, styles.cover, stage === 'lifting' && lifted]}
    >
      <ActivityIndicatorLottie size="extraLarge" isWhite />
    </TransitionView>
  );

const lifted = {
  opacity: 0,
  transitionProperty: 'opacity',
  transitionDuration: `${FADE}ms`,
} as const;

const styles = createStyles({
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$black',
    pointerEvents: 'none',
  },
});
