import type {StyleProp, ViewStyle} from 'react-native';
import {Button} from '@/components/buttons';

type BuyButtonProps = {
  title: string;
  isBusy: boolean;
  /** Without it there is nothing to buy. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

const nothing = () => {};

export const BuyButton = ({title, isBusy, onPress, style}: BuyButtonProps) => (
  <Button
    title={isBusy ? '' : title}
    accessibilityLabel={title}
    loading={isBusy}
    disabled={isBusy || !onPress}
    style={style}
    onPress={onPress ?? nothing}
  />
);
