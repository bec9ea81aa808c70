/*
 * Draws a pill with a short label and a crown that overhangs its corner.
 */
import {Image, View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

/** Marks a filter as one for subscribers, also in their own eyes. */
export const PremiumBadge = () => (
  <View style={styles.pill}>
    <LabelText text={strings['filters-online-premium']} style={styles.text} />
    <Image source={images.premiumFilterCrown()} style={styles.crown} />
  </View>
);

/**
 * The crown is placed absolutely, so it takes no room beside the label. Its negative offsets push
 * it out by 11 at the top and 7 at the right, before scaling, and a parent that clips its overflow
 * would cut it.
 */
const styles = createStyles({
  pill: {
    marginLeft: scaleSize(10),
    paddingHorizontal: scaleSize(10),
    paddingVertical: scaleSize(2),
    borderRadius: scaleSize(100),
    backgroundColor: '$frenchLilacLight',
  },
  text: {fontSize: scaleSize(12), lineHeight: scaleSize(18), fontWeight: '500'},
  crown: {
    position: 'absolute',
    top: scaleSize(-11),
    right: scaleSize(-7),
    width: scaleSize(22),
    height: scaleSize(18),
  },
});
