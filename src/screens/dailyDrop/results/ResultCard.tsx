import {memo, useRef, useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import type {DailyDropBenefit} from '@/api/enumerations';
import {ActivityIndicator} from '@/components/indicators';
import {LabelText} from '@/components/texts';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {ScratchOff} from '@/platform/scratchOff';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {getRandomNoWinText} from './getRandomNoWinText';
import {Prize} from './Prize';

type ResultCardProps = {
  isWinner: boolean;
  benefit?: DailyDropBenefit;
  /** Before, there is nothing to scratch off: the card stays covered. */
  isKnown: boolean;
  isScratched: boolean;
  /** The layer has faded out. */
  onCardScratched: () => void;
};

const SIZE = {width: scaleSize(331), height: scaleSize(207)};
const BRUSH_WIDTH = 50;
/** Beyond so many percent the rest of the layer goes by itself. */
const ENOUGH = 60;
const FADE_TIME = 300;

/** The result of the draw, under a layer to scratch off. */
export const ResultCard = memo(
  ({isWinner, benefit, isKnown, isScratched, onCardScratched}: ResultCardProps) => {
    const [consolation] = useState(getRandomNoWinText);
    const opacity = useSharedValue(1);
    const fading = useAnimatedStyle(() => ({opacity: opacity.get()}));
    const isFading = useRef(false);

    const revealWhenEnough = (percent: number) => {
      if (percent > ENOUGH && !isFading.current) {
        isFading.current = true;
        opacity.set(withTiming(0, {duration: FADE_TIME}, () => scheduleOnRN(onCardScratched)));
      }
    };

    if (!isKnown) {
      return (
        <View testID="result-card" aria-busy style={[styles.card, styles.waiting]}>
          <ActivityIndicator size="large" />
        </View>
      );
    }
    return (
      <View testID="result-card" style={styles.card}>
        <Image
          source={isWinner ? images.resultCardBackground() : images.noWinCardBackground()}
          style={styles.background}
        />
        <View aria-hidden={!isScratched} style={styles.content}>
          {isWinner ? (
            <Prize benefit={benefit} />
          ) : (
            <LabelText text={consolation} style={styles.consolation} />
          )}
        </View>
        {!isScratched && (
          <Animated.View style={[StyleSheet.absoluteFill, fading]}>
            <ScratchOff
              image={images.resultCardScratchBackground()}
              color={appTheme.$lavender}
              size={SIZE}
              brushWidth={BRUSH_WIDTH}
              accessibilityLabel={strings['daily-drop-results-scratch-to-see']}
              onProgress={revealWhenEnough}
            />
          </Animated.View>
        )}
      </View>
    );
  },
);

const styles = createStyles({
  card: {
    ...SIZE,
    alignSelf: 'center',
    marginBottom: scaleSize(18),
    borderRadius: scaleSize(14),
    overflow: 'hidden',
  },
  waiting: {alignItems: 'center', justifyContent: 'center', backgroundColor: '$lavender'},
  background: {...SIZE, position: 'absolute'},
  content: {flex: 1, justifyContent: 'center'},
  consolation: {
    marginHorizontal: scaleSize(30),
    textAlign: 'center',
    fontSize: scaleSize(20),
    lineHeight: scaleSize(30),
    fontWeight: '700',
  },
});
