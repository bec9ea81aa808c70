import type {ImageSourcePropType, ImageStyle, StyleProp} from 'react-native';

export type SpinningImageProps = {
  source: ImageSourcePropType;
  isSpinning: boolean;
  style?: StyleProp<ImageStyle>;
};
