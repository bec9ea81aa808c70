import type {ComponentProps} from 'react';
import {Redevu, type RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {createStyles} from '@/core/theme';
import {strings} from '@/resources/strings';
import {BottomBar} from './BottomBar';
import {ContinueWithPremiumButton} from './ContinueWithPremiumButton';

type ButtonsWithContainerProps = {
  buttonTitle?: string;
  onButtonPress: () => void;
  /** Of the main button; premium can always be bought. */
  disabled?: boolean;
  containerStyle?: ComponentProps<typeof BottomBar>['style'];
  premiumPressRedevuEvent: RedevuEvents;
};

/** The two ways on from a step after a decline: the step's own button, and premium. */
export const ButtonsWithContainer = ({
  buttonTitle = strings.next,
  onButtonPress,
  disabled,
  containerStyle,
  premiumPressRedevuEvent,
}: ButtonsWithContainerProps) => (
  <BottomBar style={containerStyle}>
    <Button
      type="stroke"
      title={buttonTitle}
      disabled={disabled}
      style={disabled && styles.disabled}
      titleStyle={disabled && styles.disabledTitle}
      onPress={onButtonPress}
    />
    <ContinueWithPremiumButton track={() => Redevu.trackEvent(premiumPressRedevuEvent)} />
  </BottomBar>
);

const styles = createStyles({
  disabled: {borderColor: '$frenchLilacLight'},
  disabledTitle: {opacity: 0.4},
});
