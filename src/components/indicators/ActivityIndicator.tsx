import type {ImageStyle, StyleProp} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
// Not through `Resources`: spinners are part of the start, and animations must not be.
import {images} from '@/resources/images';
import {SpinningImage} from './SpinningImage';

type ActivityIndicatorProps = {
  animating?: boolean;
  hidesWhenStopped?: boolean;
  size?: 'small' | 'large';
  style?: StyleProp<ImageStyle>;
};

/** The application's own spinner: one even turn in a second. */
export const ActivityIndicator = ({
  animating = true,
  hidesWhenStopped = true,
  size = 'small',
  style,
}: ActivityIndicatorProps) => {
  if (!animating && hidesWhenStopped) {
    return null;
  }
  const isLarge = size === 'large';
  return (
    <SpinningImage
      source={isLarge ? images.loadingSpinnerLarge() : images.loadingSpinner()}
      isSpinning={animating}
      style={[isLarge ? styles.large : styles.small, style]}
    />
  );
};

const styles = createStyles({
  small: {width: scaleSize(24), height: scaleSize(24)},
  large: {width: scaleSize(56), height: scaleSize(56)},
});
