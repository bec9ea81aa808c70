import {type StyleProp, type TextStyle, TouchableOpacity, View, type ViewStyle} from 'react-native';
import {Text} from '@/components/texts';
import {createStyles} from '@/core/theme';
import {testIdProps} from './testIdProps';

type TextButtonProps = {
  title: string;
  tint?: string;
  disabled?: boolean;
  onPress?: () => void;
  textContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
};

/** A text button of a navigation header; white unless it is given a tint. */
export const TextButton = ({
  title,
  tint,
  disabled = false,
  onPress,
  textContainerStyle,
  textStyle,
  accessibilityLabel,
}: TextButtonProps) => {
  const label = accessibilityLabel || title;
  const content = (
    <View style={[styles.container, textContainerStyle]}>
      <Text
        style={[
          styles.text,
          Boolean(tint) && {color: tint},
          disabled && styles.disabled,
          textStyle,
        ]}
      >
        {title}
      </Text>
    </View>
  );
  return onPress ? (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      {...testIdProps(label)}
      disabled={disabled}
      onPress={onPress}
    >
      {content}
    </TouchableOpacity>
  ) : (
    content
  );
};

const styles = createStyles({
  container: {height: 44, alignItems: 'center', justifyContent: 'center'},
  text: {
    marginHorizontal: 15,
    fontFamily: '$brandFontFamily',
    fontSize: 16,
    fontWeight: '500',
    color: '$white',
  },
  disabled: {color: '$brandPlaceholderColor'},
});
