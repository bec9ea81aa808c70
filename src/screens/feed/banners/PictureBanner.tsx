/*
 * Draws the panel shared by the location and the moderation banner. There is a base look for the
 * feed and a second one for lists, which is mostly laid over the base but replaces it for the
 * action's text and arrow.
 */
import {Image, type ImageSourcePropType, type StyleProp, View, type ViewStyle} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';

/**
 * The whole panel takes the press; `action` is a label within it, not a separate button.
 */
type PictureBannerProps = {
  title: string;
  /** What a press does. */
  action: string;
  picture: ImageSourcePropType;
  /**
   * Also the name of the style that is looked up, so the values must match the keys `top` and
   * `bottom` below.
   */
  pictureAt: 'top' | 'bottom';
  /** On a light page, not over a card. */
  isInList?: boolean;
  /**
   * Applied last, so a caller can add a margin or override the panel.
   */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/** A panel that is one button: its words at the left, a picture at its right edge. */
export const PictureBanner = ({
  title,
  action,
  picture,
  pictureAt,
  isInList,
  style,
  onPress,
}: PictureBannerProps) => {
  // Without a list look each `look?.` gives undefined, which style arrays ignore, so the base
  // remains.
  const look = isInList ? listLook : undefined;
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      style={[styles.panel, look?.panel, style]}
      onPress={onPress}
    >
      <Image
        source={picture}
        resizeMode="contain"
        style={[styles.picture, styles[pictureAt], look?.picture]}
      />
      <LabelText size="small" text={title} style={look?.title} />
      <View style={[styles.action, look?.action]}>
        <LabelText size="small" text={action} style={look?.actionText ?? styles.actionText} />
        <Image
          source={Resources.images.arrow3()}
          resizeMode="contain"
          style={look?.arrow ?? styles.arrow}
        />
      </View>
    </TouchableOpacity>
  );
};

/**
 * The panel clips what it holds, so the picture, which is placed against the right edge, follows
 * the rounded corners. Both picture heights, 86 and 82, are less than the panel's 95.
 */
const styles = createStyles({
  panel: {
    height: scaleSize(95),
    justifyContent: 'center',
    gap: scaleSize(4),
    paddingHorizontal: scaleSize(16),
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: '$frenchLilacLight6',
  },
  picture: {position: 'absolute', right: 0, width: scaleSize(112)},
  top: {top: 0, height: scaleSize(86)},
  bottom: {bottom: 0, height: scaleSize(82)},
  action: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(6)},
  actionText: {fontWeight: '600'},
  arrow: {width: scaleSize(14), height: scaleSize(14)},
});

/**
 * The picture's 95 comes after the 86 or 82 of its position and wins, so it fills the height of
 * the panel. `action` changes just the gap and keeps its row, while `actionText` stands alone and
 * thus loses the base's heavier weight.
 */
const listLook = createStyles({
  panel: {
    gap: 0,
    paddingHorizontal: scaleSize(14),
    borderRadius: scaleSize(18),
    backgroundColor: '$frenchLilacLight',
  },
  picture: {width: scaleSize(149), height: scaleSize(95)},
  title: {fontWeight: '600'},
  action: {gap: scaleSize(5)},
  actionText: {fontSize: scaleSize(12), lineHeight: scaleSize(16)},
  arrow: {width: scaleSize(9), height: scaleSize(9)},
});
