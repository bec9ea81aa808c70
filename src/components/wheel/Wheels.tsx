import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {pickerItemHeight, pickerWrapperHeight} from './geometry';

type WheelsProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  bandStyle?: StyleProp<ViewStyle>;
};

/** Wheels side by side, with one band behind their selected rows. */
export const Wheels = ({children, style, bandStyle}: WheelsProps) => (
  <View style={[styles.wheels, style]}>
    <View style={[styles.band, bandStyle]} />
    {children}
  </View>
);

const styles = createStyles({
  wheels: {flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center'},
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: (pickerWrapperHeight - pickerItemHeight) / 2,
    height: pickerItemHeight,
    borderRadius: scaleSize(8),
    backgroundColor: '$frenchLilacLight',
  },
});
