import {type ComponentProps, type Ref, useState} from 'react';
import {
  Image,
  TextInput as PlatformInput,
  type StyleProp,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import {appTheme, createStyles, hitSlop, scaleSize} from '@/core/theme';
import {isIOS} from '@/platform/device';
import {images} from '@/resources/images';
import {KeyboardListener} from './KeyboardListener';

export type TextInputProps = ComponentProps<typeof PlatformInput> & {
  error?: boolean;
  /** Places a field with an eye among its neighbours; a margin in `style` would leave the eye behind. */
  frameStyle?: StyleProp<ViewStyle>;
  ref?: Ref<PlatformInput>;
};

/**
 * The application's text field. With `secureTextEntry`, true or false, it has an eye that hides and
 * shows the text; the value says how it starts.
 */
export const TextInput = ({
  error = false,
  secureTextEntry,
  style,
  frameStyle,
  ...props
}: TextInputProps) => {
  const [isHidden, setHidden] = useState(secureTextEntry ?? false);
  const [hasEye] = useState(secureTextEntry !== undefined);
  const field = (
    <PlatformInput
      placeholderTextColor={appTheme.$newTextInputPlaceholderColor}
      selectionColor={isIOS ? appTheme.$woodSmoke : undefined}
      {...props}
      allowFontScaling={false}
      secureTextEntry={isHidden}
      style={[styles.field, hasEye && styles.fieldWithEye, error && styles.error, style]}
    />
  );
  return (
    <>
      {hasEye ? (
        <View style={[styles.container, frameStyle]}>
          {field}
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={isHidden ? 'Show text' : 'Hide text'}
            hitSlop={hitSlop}
            style={styles.eye}
            onPress={() => setHidden(!isHidden)}
          >
            <Image
              source={isHidden ? images.eyeClosedIcon() : images.eyeOpenedIcon()}
              style={styles.eyeIcon}
            />
          </TouchableOpacity>
        </View>
      ) : (
        field
      )}
      <KeyboardListener />
    </>
  );
};

const styles = createStyles({
  container: {width: '100%'},
  field: {
    width: '100%',
    height: scaleSize(50),
    paddingHorizontal: scaleSize(16),
    borderWidth: 1,
    borderRadius: scaleSize(14),
    borderColor: '$newTextInputBorderColor',
    // A browser's own frame would cover the red one.
    outlineStyle: 'solid',
    outlineWidth: 0,
    backgroundColor: '$inputBackgroundColor',
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(16),
    lineHeight: scaleSize(24),
    color: '$inputTextColor',
  },
  fieldWithEye: {paddingRight: scaleSize(48)},
  error: {borderColor: '$primaryErrorColor'},
  eye: {position: 'absolute', top: scaleSize(13), right: scaleSize(16)},
  eyeIcon: {width: scaleSize(24), height: scaleSize(24)},
});
