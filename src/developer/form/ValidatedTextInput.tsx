import {type StyleProp, TouchableOpacity, View, type ViewStyle} from 'react-native';
import {TextInput, type TextInputProps} from '@/components/inputs/TextInput';
import {LabelText} from '@/components/texts';
import {appTheme, createStyles} from '@/core/theme';
import {showAlert} from '@/platform/dialogs';
import {strings} from '@/resources/strings';

type ValidatedTextInputProps = Omit<TextInputProps, 'error'> & {
  error?: unknown;
  containerStyle?: StyleProp<ViewStyle>;
  onMaxLength?: () => void;
};

/** A text field with a mark that tells what is wrong with it. */
export const ValidatedTextInput = ({
  error,
  containerStyle,
  onMaxLength,
  onChangeText,
  ...props
}: ValidatedTextInputProps) => (
  <View style={[styles.container, containerStyle]}>
    <TextInput
      placeholderTextColor={appTheme.$brandPlaceholderColor}
      {...props}
      onChangeText={text => {
        if (text.length === props.maxLength) {
          onMaxLength?.();
        }
        onChangeText?.(text);
      }}
    />
    <ValidationErrorMark error={error} />
  </View>
);

const explain = (error: unknown) =>
  showAlert('', typeof error === 'string' ? error : JSON.stringify(error), [
    {text: strings.ok, style: 'cancel'},
  ]);

const ValidationErrorMark = ({error}: {error: unknown}) =>
  error ? (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Show the error"
      style={styles.mark}
      onPress={() => explain(error)}
    >
      <LabelText text="!" size="small" style={styles.sign} />
    </TouchableOpacity>
  ) : null;

const styles = createStyles({
  container: {justifyContent: 'center'},
  mark: {
    position: 'absolute',
    right: 12,
    width: 22,
    borderRadius: 11,
    backgroundColor: '$errorColor',
  },
  sign: {textAlign: 'center', lineHeight: 22, color: '$errorTextColor'},
});
