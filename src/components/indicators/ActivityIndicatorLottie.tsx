import {type StyleProp, ActivityIndicator as SystemSpinner, type ViewStyle} from 'react-native';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {Resources} from '@/resources';

type ActivityIndicatorLottieProps = {
  animating?: boolean;
  hidesWhenStopped?: boolean;
  /** "extraLarge" is the application's own animation, the others are the system's spinner. */
  size?: 'small' | 'large' | 'extraLarge';
  isWhite?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const ActivityIndicatorLottie = ({
  animating = true,
  hidesWhenStopped = true,
  size = 'small',
  isWhite = false,
  style,
}: ActivityIndicatorLottieProps) => {
  if (!animating && hidesWhenStopped) {
    return null;
  }
  if (size !== 'extraLarge') {
    return (
      <SystemSpinner
        size={size}
        color={isWhite ? appTheme.$white : appTheme.$secondaryTextColor}
        style={style}
      />
    );
  }
  const {casinoLoading, casinoLoadingWhite} = Resources.animations;
  return (
    <VectorAnimation
      source={isWhite ? casinoLoadingWhite() : casinoLoading()}
      loop={animating}
      style={[styles.animation, style]}
    />
  );
};

const styles = createStyles({animation: {width: scaleSize(179), height: scaleSize(67)}});
