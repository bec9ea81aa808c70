import {memo} from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import {ActivityIndicator} from '@/components/indicators';
import {Text, type TextProps} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {TouchableOpacity, type TouchableOpacityProps} from './TouchableOpacity';
import {testIdProps} from './testIdProps';

type ButtonProps = {
  title?: string;
  /** A second, smaller line; the button is higher with it. */
  subtitle?: string;
  accessibilityLabel?: string;
  type?: 'default' | 'stroke';
  icon?: ImageSourcePropType;
  iconPosition?: 'absoluteLeft' | 'nearText' | 'right';
  iconStyle?: StyleProp<ImageStyle>;
  disabled?: boolean;
  /** Shows the spinner; the button still takes presses. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  textProps?: TextProps;
  onPress?: TouchableOpacityProps['onPress'];
  onLayout?: ViewProps['onLayout'];
  numberOfLines?: number;
};

/** The application's main button. Without `onPress` it is only a picture of one. */
export const Button = memo(
  ({
    title,
    subtitle,
    accessibilityLabel,
    type = 'default',
    icon,
    iconPosition = 'absoluteLeft',
    iconStyle,
    disabled = false,
    loading = false,
    style,
    titleStyle,
    subtitleStyle,
    textProps,
    onPress,
    onLayout,
    numberOfLines,
  }: ButtonProps) => {
    const label = accessibilityLabel || title || 'Base Button';
    const isStroke = type === 'stroke';
    const lines = numberOfLines || 1;
    const shape = {
      accessibilityLabel: label,
      ...testIdProps(label),
      onLayout,
      style: [
        styles.button,
        Boolean(subtitle) && styles.withSubtitle,
        disabled && styles.disabled,
        loading && styles.loading,
        isStroke && styles.stroke,
        style,
      ],
    };
    const isIconAtEdge = iconPosition === 'absoluteLeft';
    const picture = icon && (
      <Image source={icon} style={[styles.icon, isIconAtEdge && styles.iconAtEdge, iconStyle]} />
    );
    const content = (
      <>
        {isIconAtEdge && picture}
        <View style={styles.row}>
          {!isIconAtEdge && iconPosition !== 'right' && picture}
          {loading && <ActivityIndicator style={Boolean(title) && styles.spinner} />}
          <Text
            style={[
              styles.title,
              isStroke && styles.strokeTitle,
              loading && styles.loadingTitle,
              Boolean(icon) && styles.titleByIcon,
              titleStyle,
            ]}
            {...textProps}
            numberOfLines={lines}
          >
            {title}
          </Text>
          {iconPosition === 'right' && picture}
        </View>
        {Boolean(subtitle) && (
          <Text
            style={[styles.title, styles.subtitle, subtitleStyle]}
            {...textProps}
            numberOfLines={lines}
          >
            {subtitle}
          </Text>
        )}
      </>
    );
    return onPress ? (
      <TouchableOpacity {...shape} aria-busy={loading} disabled={disabled} onPress={onPress}>
        {content}
      </TouchableOpacity>
    ) : (
      <View {...shape}>{content}</View>
    );
  },
);

const styles = createStyles({
  button: {
    width: '100%',
    height: scaleSize(50),
    paddingHorizontal: scaleSize(12),
    borderRadius: scaleSize(100),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$black',
  },
  withSubtitle: {height: scaleSize(70)},
  disabled: {backgroundColor: '$frenchLilacLight'},
  loading: {backgroundColor: '$athensGray'},
  stroke: {borderWidth: 1, borderColor: '$woodSmoke', backgroundColor: '$white'},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', maxWidth: '100%'},
  icon: {width: scaleSize(24), height: scaleSize(24)},
  iconAtEdge: {position: 'absolute', left: scaleSize(15)},
  spinner: {marginRight: scaleSize(6)},
  title: {
    flexShrink: 1,
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(16),
    lineHeight: scaleSize(24),
    fontWeight: '600',
    color: '$white',
  },
  strokeTitle: {color: '$woodSmoke'},
  loadingTitle: {fontWeight: '400', color: '$brandTextColor'},
  titleByIcon: {marginTop: scaleSize(1)},
  subtitle: {fontSize: scaleSize(13), fontWeight: '400', marginTop: scaleSize(3)},
});
