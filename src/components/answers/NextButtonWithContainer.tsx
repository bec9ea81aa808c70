import type {ComponentProps} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {type AnimatedStyle} from 'react-native-reanimated';
import {Button} from '@/components/buttons';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {strings} from '@/resources/strings';

type ButtonProps = ComponentProps<typeof Button>;

type NextButtonWithContainerProps = Pick<
  ButtonProps,
  'title' | 'onPress' | 'disabled' | 'type' | 'titleStyle' | 'loading'
> & {
  buttonStyle?: ButtonProps['style'];
  containerStyle?: StyleProp<ViewStyle>;
  animatedContainerStyle?: StyleProp<AnimatedStyle<StyleProp<ViewStyle>>>;
};

/** The main button at the bottom edge of a screen; "Next" unless it is named. */
export const NextButtonWithContainer = ({
  title,
  buttonStyle,
  containerStyle,
  animatedContainerStyle,
  ...button
}: NextButtonWithContainerProps) => (
  <Animated.View style={[styles.container, containerStyle, animatedContainerStyle]}>
    <Button {...button} title={title || strings['registration-quiz-next']} style={buttonStyle} />
  </Animated.View>
);

const styles = createStyles({
  container: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingTop: scaleSizeByHeight(33),
    paddingBottom: scaleSizeByHeight(48),
    paddingHorizontal: scaleSize(24),
    borderTopColor: '$frenchLilacLight',
    backgroundColor: '$orvelBackgroundColor',
  },
});
