import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {Carousel} from '@/components/carousel';
import {ClosingDrag} from '@/components/closingDrag/ClosingDrag';
import {GalleryControl, PhotoGalleryItem, useControls} from '@/components/gallery';
import {FeedActiveCardType, feedActiveCardType} from '@/core/state';
import {createStyles} from '@/core/theme';
import {useGalleryBarStyle} from '@/hooks/useGalleryBarStyle';
import {useGalleryVisit} from '@/hooks/useGalleryVisit';
import {useHasChatWith} from '@/hooks/useHasChatWith';
import type {ScreenProps} from '@/navigation/types';
import {ActionButtonsVertical} from '../cardActions/ActionButtonsVertical';
import {buttonColumnPlace} from '../feed/card/buttonColumnPlace';
import {type CardSlide, cardTypeOf, isSpicySlide, slideOfPhoto} from '../feed/card/cardSlides';
import {PaginationInstLike} from '../feed/card/PaginationInstLike';
import {UserDetails} from '../feed/card/UserDetails';
import {usePrepareMedia} from '../feed/card/usePrepareMedia';
import {GalleryHeader} from './GalleryHeader';

/** The slides of a feed card with their photos whole. */
export const FeedMediaGalleryScreen = ({route, navigation}: ScreenProps<'FeedMediaGallery'>) => {
  const {userId, user, basename, parentTab, place, isInContacts} = route.params;
  // Kept as they were opened: a new search of the feed below drops the photos of its members.
  const [slides] = useState(usePrepareMedia(user));
  const hasChatWithUser = useHasChatWith(userId, isInContacts);
  const [openingPage] = useState(() => slideOfPhoto(slides, basename));
  const {page, setPage, isFocused, isPartner} = useGalleryVisit({
    userId,
    place,
    openingPage,
    isSpicy: index => isSpicySlide(slides[index]),
  });
  const {controls, areShown} = useControls();
  const [isZoomed, setZoomed] = useState(false);

  const type = cardTypeOf(slides[page]);
  const isOnLight = type === FeedActiveCardType.UserDetails;
  useEffect(() => {
    if (isFocused) {
      feedActiveCardType.setType(type);
    }
  }, [isFocused, type]);
  useGalleryBarStyle(isOnLight);

  const close = () => navigation.isFocused() && navigation.goBack();

  const renderPage = ({item}: {item: CardSlide}) => (
    <ClosingDrag isDownOnly style={styles.screen} enabled={!isZoomed} onClose={close}>
      {item.type ? (
        <UserDetails user={user} slide={item} place={place} parentTab={parentTab} />
      ) : (
        <PhotoGalleryItem
          variant="feed"
          item={item.photo}
          gender={user.gender}
          name={user.name}
          hasChatWithUser={hasChatWithUser}
          isOpening={item.photo?.basename === basename}
          controls={controls}
          onZoomChange={setZoomed}
        />
      )}
    </ClosingDrag>
  );

  return (
    <View testID="feed-gallery" style={styles.screen}>
      <GalleryHeader
        page={page}
        pagesCount={slides.length}
        isShown={areShown}
        isOnLight={isOnLight}
        onClose={close}
      />
      <Carousel
        data={slides}
        renderItem={renderPage}
        defaultIndex={openingPage}
        loop
        enabled={!isZoomed}
        onPageChange={index => {
          setPage(index);
          controls.displayControls();
        }}
      />
      <GalleryControl isShown={areShown} style={buttonColumnPlace}>
        <ActionButtonsVertical
          userId={userId}
          name={user.name ?? ''}
          place={place}
          lastOnline={user.lastOnline}
          isAiUser={user.isAi}
          isGallery
          hasChatWithUser={hasChatWithUser || isPartner}
        />
      </GalleryControl>
      <PaginationInstLike slides={slides} page={page} />
    </View>
  );
};

const styles = createStyles({screen: {flex: 1, backgroundColor: '$black'}});
