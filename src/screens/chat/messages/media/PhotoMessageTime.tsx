/*
 * Draws a pill near the bottom of a picture with the capture time and a verified icon. The shade
 * comes first among the children, so the text and the icon are drawn over it.
 */
import {memo} from 'react';
import {Image, View} from 'react-native';
import {LabelText} from '@/components/texts';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {mediaStyles} from './mediaStyles';
import {capturedText} from './mediaTexts';
import {Shade} from './Shade';

/** At the foot of a picture from the camera: when it was taken. */
export const PhotoMessageTime = memo(({messageTime}: {messageTime?: number}) => (
  <View style={styles.pill}>
    <Shade colour={appTheme.$black4} />
    <LabelText
      size="small"
      text={capturedText(messageTime)}
      style={[mediaStyles.whiteText, styles.text]}
    />
    <Image source={images.verifiedIcon()} style={styles.icon} />
  </View>
));

/**
 * The radius of 37 is more than half of the height of 33, so the ends are fully round. `overflow`
 * cuts the shade to that shape; without it, square corners could show.
 */
const styles = createStyles({
  pill: {
    position: 'absolute',
    bottom: scaleSize(22),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(5),
    height: scaleSize(33),
    paddingHorizontal: scaleSize(15),
    borderRadius: scaleSize(37),
    overflow: 'hidden',
  },
  text: {lineHeight: scaleSize(22)},
  icon: {width: scaleSize(17), height: scaleSize(17)},
});
