import type {ViewStyle} from 'react-native';
import {ImageButton} from '@/components/buttons';
import {galleryHeaderBar, PageCounter} from '@/components/gallery';
import {TransitionView} from '@/components/motion/TransitionView';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {useMediaActionsSheet} from '@/hooks/media/useMediaActionsSheet';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

type GalleryHeaderProps = {
  currentIndex: number;
  currentBasename: string;
  mediaCount: number;
  isShown: boolean;
  onClose: () => void;
};

export const GalleryHeader = ({
  currentIndex,
  currentBasename,
  mediaCount,
  isShown,
  onClose,
}: GalleryHeaderProps) => {
  const {openMediaActionsSheet} = useMediaActionsSheet();
  const tint = appTheme.$brandColor;
  return (
    <TransitionView
      aria-hidden={!isShown}
      style={[galleryHeaderBar, styles.bar, SLIDE, {transform: [{translateY: isShown ? 0 : -100}]}]}
    >
      <ImageButton
        accessibilityLabel="Photo options"
        image={images.reportIcon()}
        tint={tint}
        onPress={() => openMediaActionsSheet(currentBasename)}
      />
      <PageCounter page={currentIndex} pagesCount={mediaCount} color={tint} />
      <ImageButton
        accessibilityLabel={strings.close}
        image={images.closeIconBlack()}
        tint={tint}
        iconStyle={styles.close}
        onPress={onClose}
      />
    </TransitionView>
  );
};

const SLIDE = {transitionProperty: 'transform', transitionDuration: '300ms'} as ViewStyle;

const styles = createStyles({
  bar: {backgroundColor: '$brandTextColor'},
  close: {width: scaleSize(24), height: scaleSize(24)},
});
