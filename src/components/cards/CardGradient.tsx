import {LinearGradient} from 'expo-linear-gradient';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

const COLORS = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.6)'] as const;

/** Darkens the foot of a photo under white texts; `style` gives its height. */
export const CardGradient = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <LinearGradient colors={COLORS} style={[styles.gradient, style]} />
);

const styles = StyleSheet.create({
  gradient: {position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none'},
});
