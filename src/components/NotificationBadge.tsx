/*
 * Draws a badge as two nested boxes: the outer one is filled with the border's colour, the inner
 * one with the background and smaller by the border on each side, so the rim that stays visible is
 * the ring. The style is flattened first, because its single values are shared out between the
 * two.
 */
import {memo} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {testIdProps} from '@/components/buttons/testIdProps';
import {Text} from '@/components/texts';
import {createStyles} from '@/core/theme';

const HIGHEST_COUNT = 99;

type NotificationBadgeProps = {
  /** Gives size, border, fill and corners. */
  style?: StyleProp<ViewStyle>;
  /**
   * Zero, an empty text or none leaves a plain dot. Only numbers are capped; a text shows as it
   * is.
   */
  text?: string | number;
  /** A larger number shows as this one. */
  counterMaxValue?: number;
  accessibilityLabel?: string;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * Needs sizes in numbers: 20 with a border of 2 leaves 16.
 */
const inner = (size: ViewStyle['width'], border: number) =>
  (typeof size === 'number' ? size : 0) - 2 * border;

/** A dot, or a number on one. The border is a ring in its own colour, without gaps at the corners. */
export const NotificationBadge = memo(
  ({style, text, counterMaxValue, accessibilityLabel, textStyle}: NotificationBadgeProps) => {
    const look = StyleSheet.flatten(style) ?? {};
    const {width, height, borderWidth = 0, backgroundColor, borderColor, borderRadius} = look;
    // 120 shows as 99, or as 9 with a `counterMaxValue` of 9; a maximum of 0 counts as none given.
    const value =
      typeof text === 'number' ? Math.min(text, counterMaxValue || HIGHEST_COUNT) : text;
    // The overrides must come after `look`, or the real border would be drawn as well.
    return (
      <View
        testID="badge"
        style={[styles.centre, look, {backgroundColor: borderColor, borderWidth: 0}]}
      >
        <View
          style={[
            styles.centre,
            {
              width: inner(width, borderWidth),
              height: inner(height, borderWidth),
              backgroundColor,
              borderRadius,
            },
          ]}
        >
          {Boolean(value) && (
            <Text
              {...testIdProps(accessibilityLabel || 'notification bage text')}
              style={[styles.text, textStyle]}
            >
              {value}
            </Text>
          )}
        </View>
      </View>
    );
  },
);
NotificationBadge.displayName = 'components.notification-badge';

const styles = createStyles({
  centre: {alignItems: 'center', justifyContent: 'center'},
  text: {fontFamily: '$brandFontFamily', fontSize: 11, textAlign: 'center', color: '$white'},
});
