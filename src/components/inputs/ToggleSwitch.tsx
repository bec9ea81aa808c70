import {useEffect} from 'react';
import {TouchableOpacity} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {appTheme, createStyles} from '@/core/theme';

export const switchWidth = 55;
export const switchTranslateX = 31;

const ON = switchWidth - switchTranslateX;
const OFF = -1;

type ToggleSwitchProps = {
  /** The switch shows this and only reports presses. */
  isOn?: boolean;
  onToggle?: (isOn: boolean) => void;
  disabled?: boolean;
  onColor?: string;
  offColor?: string;
  circleColor?: string;
  accessibilityLabel?: string;
};

export const ToggleSwitch = ({
  isOn = false,
  onToggle,
  disabled = false,
  onColor = appTheme.$black,
  offColor = appTheme.$white,
  circleColor = appTheme.$perfume,
  accessibilityLabel,
}: ToggleSwitchProps) => {
  const offset = useSharedValue(0);
  useEffect(() => {
    offset.set(withTiming(isOn ? ON : OFF, {duration: 200}));
  }, [isOn, offset]);
  const knobPlace = useAnimatedStyle(() => ({transform: [{translateX: offset.get()}]}));
  return (
    <TouchableOpacity
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isOn}
      aria-disabled={disabled}
      activeOpacity={0.8}
      style={[styles.track, {backgroundColor: isOn ? onColor : offColor}]}
      onPress={() => !disabled && onToggle?.(!isOn)}
    >
      <Animated.View style={[styles.knob, {backgroundColor: circleColor}, knobPlace]} />
    </TouchableOpacity>
  );
};

const styles = createStyles({
  track: {width: switchWidth, height: 30, justifyContent: 'center', borderRadius: 20},
  knob: {width: 26, height: 26, marginLeft: 3, borderRadius: 13},
});
