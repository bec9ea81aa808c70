import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {Carousel} from '@/components/carousel';
import {ClosingDrag} from '@/components/closingDrag/ClosingDrag';
import {PhotoGalleryItem, useControls} from '@/components/gallery';
import {closeScreen} from '@/components/modals/closeScreen';
import {createStyles} from '@/core/theme';
import type {MediaSource} from '@/core/utilities/getMediaSource';
import {useConfigValues} from '@/hooks/configValues';
import {useIsFocused} from '@/hooks/navigation';
import {useOnChange} from '@/hooks/useOnChange';
import {useSelector} from '@/hooks/useSelector';
import type {ScreenProps} from '@/navigation/types';
import {context} from '@/stores/context';
import {GalleryHeader} from './GalleryHeader';
import {usePageInView} from './usePageInView';
import {usePrepareMedia} from './usePrepareMedia';

/** The member's own photos on the whole screen. */
export const AccountMediaGalleryScreen = ({
  route,
  navigation,
}: ScreenProps<'AccountMediaGallery'>) => {
  const pages = usePrepareMedia();
  const basenames = pages.map(item => item.basename);
  const {page, basename, turnTo} = usePageInView(basenames, route.params?.basename);
  const gender = useSelector(context.user.profile.selectors, 'gender');
  const {isLoop} = useConfigValues<{isLoop: boolean}>({isLoop: 'mediaGalleryLoopEnabled'});
  const {controls, areShown} = useControls();
  const [isZoomed, setZoomed] = useState(false);
  const close = () => closeScreen(navigation);

  // A photo that is removed takes its zoom along.
  useOnChange(basename, () => {
    if (isZoomed) {
      setZoomed(false);
      controls.displayControls();
    }
  });

  const isFocused = useIsFocused();
  const isEmpty = pages.length === 0;
  useEffect(() => {
    if (isEmpty && isFocused) {
      closeScreen(navigation);
    }
  }, [isEmpty, isFocused, navigation]);

  const renderPage = ({item}: {item: MediaSource}) => (
    <ClosingDrag isDownOnly style={styles.screen} enabled={!isZoomed} onClose={close}>
      <PhotoGalleryItem
        key={item.basename}
        variant="profile"
        item={item}
        gender={gender}
        hasChatWithUser
        controls={controls}
        onZoomChange={setZoomed}
      />
    </ClosingDrag>
  );
  return (
    <View testID="account-gallery" style={styles.screen}>
      {basename ? (
        <>
          <GalleryHeader
            currentIndex={page}
            currentBasename={basename}
            mediaCount={pages.length}
            isShown={areShown}
            onClose={close}
          />
          <Carousel
            data={pages}
            renderItem={renderPage}
            defaultIndex={page}
            resetKey={basenames.join()}
            loop={isLoop}
            enabled={!isZoomed}
            onPageChange={turnTo}
          />
        </>
      ) : null}
    </View>
  );
};

const styles = createStyles({screen: {flex: 1, backgroundColor: '$brandTextColor'}});
