import {Image, View} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {GalleryControl} from '@/components/gallery';
import {LabelText} from '@/components/texts';
import {
  appTheme,
  createStyles,
  defaultIconSize,
  hitSlop12,
  scaleSize,
  topInset,
} from '@/core/theme';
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
  const color = isOnLight ? appTheme.$black : appTheme.$white;
  return (
    <GalleryControl isShown={isShown} style={styles.bar}>
      <View style={styles.icon} />
      <LabelText
        text={`${page + 1}${strings.formatString(strings['gallery-screen-title-format'], pagesCount)}`}
        style={[styles.counter, {color}]}
      />
      <TouchableOpacity accessibilityLabel={strings.close} hitSlop={hitSlop12} onPress={onClose}>
        <Image source={images.closeIconBlack()} tintColor={color} style={styles.icon} />
      </TouchableOpacity>
    </GalleryControl>
  );
};

const styles = createStyles({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 2,
    height: 44 + topInset,
    paddingTop: topInset,
    paddingHorizontal: scaleSize(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  icon: {width: defaultIconSize, height: defaultIconSize},
  counter: {fontWeight: '600'},
});
