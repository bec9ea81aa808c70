import {useRef} from 'react';
import {Image, type ImageSourcePropType, type StyleProp, type ViewStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {TouchableWrapper} from './TouchableWrapper';

export const actionButtonSize = scaleSize(60);

type ActionButtonWithShadowProps = {
  /** For screen readers. */
  label: string;
  icon: ImageSourcePropType;
  tintColor?: string;
  /** Fills the button under the icon. */
  background?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Tells whose button it is. A press that began when it was somebody else's does nothing. */
  getUserId?: () => string;
  onPress: () => void;
};

/** The round button that likes, hides or writes to the member of a card. */
export const ActionButtonWithShadow = ({
  label,
  icon,
  tintColor,
  background,
  style,
  disabled,
  getUserId,
  onPress,
}: ActionButtonWithShadowProps) => {
  // Forgotten at the press, as a screen reader presses without a finger.
  const touched = useRef<{userId?: string}>(undefined);
  const press = () => {
    const isSame = !touched.current || touched.current.userId === getUserId?.();
    touched.current = undefined;
    if (isSame) {
      onPress();
    }
  };
  return (
    <TouchableWrapper
      accessibilityRole="button"
      accessibilityLabel={label}
      style={[styles.button, disabled && styles.disabled, style]}
      disabled={disabled}
      onPressIn={() => {
        touched.current = {userId: getUserId?.()};
      }}
      onPress={press}
    >
      {background && <Image source={background} style={styles.background} />}
      <Image source={icon} tintColor={tintColor} resizeMode="contain" style={styles.icon} />
    </TouchableWrapper>
  );
};

const circle = {width: actionButtonSize, height: actionButtonSize};

const styles = createStyles({
  button: {
    ...circle,
    borderRadius: actionButtonSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
    boxShadow: '0 0 4px rgba(0, 0, 0, 0.2)',
  },
  disabled: {opacity: 0.6},
  background: {...circle, position: 'absolute'},
  icon: {width: scaleSize(40), height: scaleSize(40)},
});
