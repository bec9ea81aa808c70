import {type ColorValue, View, type ViewProps, type ViewStyle} from 'react-native';

type LinearGradientProps = ViewProps & {
  colors: readonly ColorValue[];
  /** Where each colour stands, from 0 to 1; evenly spread without it. */
  locations?: readonly number[];
};

/**
 * From top to bottom. The package's own measures its box to find that direction, and lies on its side
 * for a moment when a screen that was hidden shows again.
 */
export const LinearGradient = ({colors, locations, style, ...props}: LinearGradientProps) => {
  const stops = colors.map((color, index) => {
    const place = locations?.[index];
    return place === undefined ? String(color) : `${String(color)} ${place * 100}%`;
  });
  const backgroundImage = `linear-gradient(${stops.join(', ')})`;
  return <View {...props} style={[style, {backgroundImage} as ViewStyle]} />;
};
