import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {LinearGradient} from '@/platform/linearGradient';

/** The texts begin high up in it, and some stand on white clothes. */
const COLORS = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.45)', 'rgba(0,0,0,0.75)'] as const;
const STOPS = [0, 0.3, 1] as const;

/** Darkens the foot of a photo under white texts; `style` gives its height. */
export const CardGradient = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <LinearGradient colors={COLORS} locations={STOPS} style={[styles.gradient, style]} />
);

const styles = StyleSheet.create({
  gradient: {position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none'},
});
