/*
 * Draws the coloured stamp that names the decision, with the caller's style laid over its own.
 */
import type {ComponentProps} from 'react';
import Animated from 'react-native-reanimated';
import {Text} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {Resources} from '@/resources';

type ActionLabelProps = {
  /**
   * Also the key of the matching entry in styles, so a further type needs an entry of the same
   * name.
   */
  type: 'like' | 'dislike';
  /**
   * Typed after Animated.View, so animated styles are accepted; applied last, it wins over the
   * stamp's own values.
   */
  style: ComponentProps<typeof Animated.View>['style'];
};

/** The LIKE or NOPE stamp of the top card. */
export const ActionLabel = ({type, style}: ActionLabelProps) => (
  <Animated.View style={[styles.stamp, styles[type], style]}>
    <Text allowFontScaling={false} style={[styles.text, type === 'dislike' && styles.white]}>
      {type === 'like' ? Resources.strings.like : Resources.strings.nope}
    </Text>
  </Animated.View>
);

/**
 * Before scaling the stamp is 28 + 2 * 9.5 = 47 high, and a radius of 40 is more than half of
 * that, so the ends are round.
 */
const styles = createStyles({
  stamp: {
    position: 'absolute',
    top: scaleSizeByHeight(65),
    borderRadius: 40,
    paddingHorizontal: scaleSize(19),
    // The font's capitals stand in the middle of their line.
    paddingVertical: scaleSize(9.5),
  },
  like: {left: scaleSize(12), backgroundColor: '$perfume'},
  dislike: {right: scaleSize(12), backgroundColor: '$black'},
  text: {
    fontSize: scaleSize(26),
    lineHeight: scaleSize(28),
    fontWeight: '700',
    textAlign: 'center',
    textTransform: 'uppercase',
    color: '$black',
  },
  white: {color: '$white'},
});
