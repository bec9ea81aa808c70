import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet} from 'react-native';

/** Lets what lies behind it fade out towards the bottom. */
export const BottomGradientOverlay = () => (
  <LinearGradient
    colors={['rgba(255, 255, 255, 0)', '#fff', '#fff']}
    locations={[0, 0.5, 1]}
    style={StyleSheet.absoluteFill}
  />
);
