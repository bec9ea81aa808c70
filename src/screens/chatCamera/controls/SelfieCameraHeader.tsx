/*
 * The bar over the preview's upper edge, with the button that closes the camera and the name of
 * whoever the shot goes to. The icon is an arrow while shots are taken and a cross once one is
 * ready; both call the same onClose.
 */
import {Image, TouchableOpacity, View} from 'react-native';
import {Text} from '@/components/texts';
import {appTheme, createStyles, hitSlop, scaleSize} from '@/core/theme';
import {LinearGradient} from '@/platform/linearGradient';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {previewRadius, topOffset} from '../cameraLayout';

type SelfieCameraHeaderProps = {name: string; isReadyToSend: boolean; onClose: () => void};

/**
 * The empty View at the end is as wide as the icon, which keeps the title in the middle.
 */
export const SelfieCameraHeader = ({name, isReadyToSend, onClose}: SelfieCameraHeaderProps) => (
  <LinearGradient colors={[appTheme.$black4, 'transparent']} style={styles.bar}>
    {/* It acts at once, or a shot that is being sent would leave before it. */}
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={strings.close}
      hitSlop={hitSlop}
      onPress={onClose}
    >
      <Image
        source={isReadyToSend ? images.closeIconBlack() : images.arrowBottom()}
        tintColor={appTheme.$white}
        style={styles.icon}
      />
    </TouchableOpacity>
    <Text role="heading" numberOfLines={1} style={styles.title}>
      {strings.formatString(strings['send-to'], name)}
    </Text>
    <View style={styles.icon} />
  </LinearGradient>
);

/**
 * The bar comes before the preview in the tree, so without the zIndex the camera would be drawn
 * over it. Its top and its corners repeat those of the preview. The title may shrink, so a long
 * name is cut short and does not push the icon out.
 */
const styles = createStyles({
  bar: {
    position: 'absolute',
    top: topOffset,
    left: 0,
    right: 0,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleSize(8),
    padding: scaleSize(16),
    borderTopLeftRadius: previewRadius,
    borderTopRightRadius: previewRadius,
  },
  icon: {width: scaleSize(30), height: scaleSize(30)},
  title: {flexShrink: 1, fontFamily: '$brandFontFamily', fontSize: scaleSize(18), color: '$white'},
});
