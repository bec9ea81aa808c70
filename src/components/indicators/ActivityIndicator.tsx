import type {ImageStyle, StyleProp} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';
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
      source={isLarge ? Resources.images.loadingSpinnerLarge() : Resources.images.loadingSpinner()}
      isSpinning={animating}
      style={[isLarge ? styles.large : styles.small, style]}
    />
  );
};

const styles = createStyles({
  small: {width: scaleSize(24), height: scaleSize(24)},
  large: {width: scaleSize(56), height: scaleSize(56)},
});
