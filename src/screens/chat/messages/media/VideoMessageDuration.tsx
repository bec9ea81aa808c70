/*
 * Draws a pill with a play icon and a video's length. `Shade` fills the pill and comes first, so
 * that the icon and the words are painted over it, and `overflow: 'hidden'` cuts it to the round
 * corners.
 */
import {memo} from 'react';
import {Image, type StyleProp, View, type ViewStyle} from 'react-native';
import {LabelText} from '@/components/texts';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {mediaStyles} from './mediaStyles';
import {durationText} from './mediaTexts';
import {Shade} from './Shade';

type VideoMessageDurationProps = {
  /** Milliseconds. */
  duration: number;
  /**
   * Applied after the pill's own style, so the caller can place it or override it.
   */
  style?: StyleProp<ViewStyle>;
};

export const VideoMessageDuration = memo(({duration, style}: VideoMessageDurationProps) => (
  <View style={[styles.pill, style]}>
    <Shade colour={appTheme.$black4} />
    <Image source={images.playIconSmall()} resizeMode="contain" style={styles.icon} />
    <LabelText size="small" text={durationText(duration)} style={mediaStyles.whiteText} />
  </View>
));

const styles = createStyles({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(3),
    height: scaleSize(26),
    paddingHorizontal: scaleSize(6),
    borderRadius: scaleSize(37),
    overflow: 'hidden',
  },
  icon: {width: scaleSize(12), height: scaleSize(12)},
});
