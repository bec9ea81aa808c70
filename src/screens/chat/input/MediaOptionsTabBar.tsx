/*
 * Lays out the bar for choosing a kind of media: a mark behind the active tab, a GIF button and a
 * keyboard button. Both animated styles come from the parent, so the bar holds no state and only
 * reports presses. It stays mounted while hidden, which is why `isVisible` has to turn it off in
 * other ways.
 */
import {Image} from 'react-native';
import Animated from 'react-native-reanimated';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {inputHeight, tabsGap, tabWidth} from '../chatLayout';
import {IconButton} from './IconButton';
import {iconTop, mediaButtonRoom, secondTabOffset, tabBarInset, tabBarWidth} from './inputLayout';
import type {InputStyles} from './useAnimatedStyles';

type MediaOptionsTabBarProps = {
  style: InputStyles['mediaOptionsStyle'];
  activeTabStyle: InputStyles['activeTabStyle'];
  /**
   * While false, both buttons are disabled and the bar is hidden from screen readers, as it is
   * still in the tree.
   */
  isVisible: boolean;
  onGifPress: () => void;
  onKeyboardPress: () => void;
};

/** Takes the field's place. Its first and third button are the input's own, which slide onto it. */
export const MediaOptionsTabBar = (props: MediaOptionsTabBarProps) => {
  const {style, activeTabStyle, isVisible, onGifPress, onKeyboardPress} = props;
  return (
    <Animated.View aria-hidden={!isVisible} style={[styles.bar, style]}>
      <Animated.View style={[styles.mark, activeTabStyle]}>
        <Image source={images.mediaTabBar()} resizeMode="stretch" style={styles.markImage} />
      </Animated.View>
      <IconButton
        icon={images.gifIcon()}
        label="GIFs"
        disabled={!isVisible}
        style={styles.gifs}
        onPress={onGifPress}
      />
      <IconButton
        icon={images.keyboardIcon()}
        label="Keyboard"
        disabled={!isVisible}
        style={styles.keyboard}
        onPress={onKeyboardPress}
      />
    </Animated.View>
  );
};

/**
 * `tabBarInset` is measured from the end of the line, so `mediaButtonRoom` is taken off for a
 * parent that begins that much further in. The GIF button takes the second place from the left,
 * and the keyboard button the last, one `tabsGap` from the right edge.
 */
const styles = createStyles({
  bar: {
    position: 'absolute',
    top: 0,
    left: tabBarInset - mediaButtonRoom,
    width: tabBarWidth,
    height: inputHeight,
    borderRadius: scaleSize(12),
    backgroundColor: '$wildSand',
  },
  mark: {position: 'absolute', top: scaleSize(3)},
  markImage: {width: tabWidth, height: scaleSize(37)},
  gifs: {position: 'absolute', top: iconTop, left: secondTabOffset},
  keyboard: {position: 'absolute', top: iconTop, right: tabsGap},
});
