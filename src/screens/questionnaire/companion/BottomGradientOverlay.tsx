import {StyleSheet} from 'react-native';
import {LinearGradient} from '@/platform/linearGradient';

/** Lets what lies behind it fade out towards the bottom. */
export const BottomGradientOverlay = () => (
  <LinearGradient
    colors={['rgba(255, 255, 255, 0)', '#fff', '#fff']}
    locations={[0, 0.5, 1]}
    style={StyleSheet.absoluteFill}
  />
);
