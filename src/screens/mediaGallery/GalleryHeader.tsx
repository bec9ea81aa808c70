import {View} from 'react-native';
import {ImageButton} from '@/components/buttons';
import {GalleryControl, galleryHeaderBar, PageCounter} from '@/components/gallery';
import {appTheme, createStyles, type DisplayPlace, scaleSize} from '@/core/theme';
import type {HomeTabsRoutes} from '@/navigation/routes';
import {Resources} from '@/resources';
import type {Slide} from '../profileCard/slides';
import {ReportButton} from '../report/ReportButton';
import {useCanReport} from '../report/useCanReport';
import {MediaGalleryPageType, pageColors, pageTypeOf, reportedContentOf} from './galleryPages';

type GalleryHeaderProps = {
  userId: string;
  media: Slide[];
  page: number;
  place: DisplayPlace;
  parentTab?: HomeTabsRoutes;
  isShown: boolean;
  onClose: () => void;
};

export const GalleryHeader = ({
  userId,
  media,
  page,
  place,
  parentTab,
  isShown,
  onClose,
}: GalleryHeaderProps) => {
  const {strings, images} = Resources;
  const canReport = useCanReport(userId, {place});
  const pageType = pageTypeOf(media[page]);
  const tint = pageType === MediaGalleryPageType.Image ? appTheme.$brandColor : appTheme.$black;
  return (
    <GalleryControl
      isShown={isShown}
      style={[galleryHeaderBar, {backgroundColor: pageColors[pageType]}]}
    >
      <ImageButton
        accessibilityLabel={strings['navigation-bar-back-button-accessibility-label']}
        image={images.headerBackIcon()}
        tint={tint}
        iconStyle={styles.arrow}
        onPress={onClose}
      />
      <PageCounter page={page} pagesCount={media.length} color={tint} />
      {canReport ? (
        <ReportButton
          showIcon
          allowBlock
          id={userId}
          reportedContent={reportedContentOf(userId, media[page])}
          parentTab={parentTab}
          tint={tint}
        />
      ) : (
        <View style={styles.space} />
      )}
    </GalleryControl>
  );
};

const styles = createStyles($ => ({
  arrow: {width: scaleSize(24), height: scaleSize(24)},
  space: {width: $.$navigationHeaderButtonSize},
}));
