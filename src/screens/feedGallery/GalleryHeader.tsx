/*
 * Draws a gallery's top bar: an empty view, the page counter and a close button in one row. The
 * empty view has the close icon's size and balances it on the other side of the counter. The
 * component keeps no state, so the caller decides the page, the visibility and what closing does.
 */
import {Image, View} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {GalleryControl, galleryHeaderBar, PageCounter} from '@/components/gallery';
import {appTheme, createStyles, defaultIconSize, hitSlop12, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';

type GalleryHeaderProps = {
  page: number;
  pagesCount: number;
  isShown: boolean;
  isOnLight: boolean;
  onClose: () => void;
};

export const GalleryHeader = ({
  page,
  pagesCount,
  isShown,
  isOnLight,
  onClose,
}: GalleryHeaderProps) => {
  const {strings, images} = Resources;
  // One colour serves the counter and the icon. The icon's asset is black, so its tint is what
  // keeps it visible on dark content.
  const color = isOnLight ? appTheme.$black : appTheme.$white;
  return (
    <GalleryControl isShown={isShown} style={[galleryHeaderBar, styles.bar]}>
      <View style={styles.icon} />
      <PageCounter page={page} pagesCount={pagesCount} color={color} />
      <TouchableOpacity accessibilityLabel={strings.close} hitSlop={hitSlop12} onPress={onClose}>
        <Image source={images.closeIconBlack()} tintColor={color} style={styles.icon} />
      </TouchableOpacity>
    </GalleryControl>
  );
};

const styles = createStyles({
  bar: {paddingHorizontal: scaleSize(16)},
  icon: {width: defaultIconSize, height: defaultIconSize},
});
