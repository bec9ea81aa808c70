import type {StyleProp, ViewStyle} from 'react-native';
import {Button} from '@/components/buttons';
import {createStyles} from '@/core/theme';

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
    style={[!onPress && !isBusy && styles.disabled, style]}
    onPress={onPress ?? nothing}
  />
);

const styles = createStyles({
  // A disabled button's own lilac is that of the page.
  disabled: {backgroundColor: '$black2'},
});
