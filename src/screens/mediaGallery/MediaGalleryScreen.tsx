import {useState} from 'react';
import {View} from 'react-native';
import {Carousel} from '@/components/carousel';
import {ClosingDrag} from '@/components/closingDrag/ClosingDrag';
import {
  GalleryControl,
  galleryButtonsBottom,
  PhotoGalleryItem,
  useControls,
} from '@/components/gallery';
import {closeScreen} from '@/components/modals/closeScreen';
import {createStyles, scaleSize} from '@/core/theme';
import {useConfigValues} from '@/hooks/configValues';
import {useCurrentUserId} from '@/hooks/member';
import {useGalleryBarStyle} from '@/hooks/useGalleryBarStyle';
import {useGalleryVisit} from '@/hooks/useGalleryVisit';
import {useHasChatWith} from '@/hooks/useHasChatWith';
import type {ScreenProps} from '@/navigation/types';
import {ActionButtons} from '../cardActions/ActionButtons';
import {UserDetails} from '../profileCard/details/UserDetails';
import type {Slide} from '../profileCard/slides';
import {GalleryHeader} from './GalleryHeader';
import {MediaGalleryPageType, openingPageOf, pageColors, pageTypeOf} from './galleryPages';
import {MatchInfo} from './MatchInfo';
import {usePrepareMedia} from './usePrepareMedia';

/** A member's photos and details on the whole screen, from everywhere but the feed. */
export const MediaGalleryScreen = ({route, navigation}: ScreenProps<'MediaGallery'>) => {
  const {userId, basename, place, parentTab, isMatch = false, isInContacts} = route.params;
  const {customOnLike, customOnDislike, onMessageSent} = route.params;
  const user = {...route.params.user, id: userId};
  const isSelf = useCurrentUserId() === userId;
  const hasChatWithUser = useHasChatWith(userId, isInContacts);
  const {isLoop} = useConfigValues<{isLoop: boolean}>({isLoop: 'mediaGalleryLoopEnabled'});

  const {media} = usePrepareMedia(userId, isMatch, place);
  const [openingPage] = useState(() => openingPageOf(media, basename));
  const {page, setPage, isPartner} = useGalleryVisit({
    userId,
    place,
    openingPage,
    isSpicy: index => Boolean(media[index]?.photo?.isSpicy),
  });
  const {controls, areShown} = useControls();
  const [isZoomed, setZoomed] = useState(false);

  const pageType = pageTypeOf(media[page]);
  const isOnPhoto = pageType === MediaGalleryPageType.Image;
  useGalleryBarStyle(!isOnPhoto);

  const close = () => closeScreen(navigation);

  const renderPage = ({item}: {item: Slide}) => {
    switch (item.kind) {
      case 'match':
        return <MatchInfo user={user} />;
      case 'details':
        return <UserDetails isInGallery user={user} place={place} parentTab={parentTab} />;
      default:
        return (
          <ClosingDrag isDownOnly style={styles.fill} enabled={!isZoomed} onClose={close}>
            <PhotoGalleryItem
              variant="profile"
              item={item.photo}
              gender={user.gender}
              name={user.name}
              hasChatWithUser={hasChatWithUser}
              isOpening={item.photo?.basename === basename}
              controls={controls}
              onZoomChange={setZoomed}
            />
          </ClosingDrag>
        );
    }
  };

  return (
    <View
      testID="media-gallery"
      style={[styles.fill, {backgroundColor: pageColors[pageType]}]}
      onAccessibilityEscape={close}
    >
      <GalleryHeader
        userId={userId}
        media={media}
        page={page}
        place={place}
        parentTab={parentTab}
        isShown={areShown}
        onClose={close}
      />
      <Carousel
        data={media}
        renderItem={renderPage}
        defaultIndex={openingPage}
        loop={isLoop === true}
        enabled={!isZoomed}
        onPageChange={index => {
          setPage(index);
          controls.displayControls();
        }}
      />
      {!isSelf && (
        <GalleryControl isShown={areShown} style={styles.buttons}>
          <ActionButtons
            isGallery
            checkIfLiked
            userId={userId}
            name={user.name}
            place={place}
            isMatch={isMatch}
            isAiUser={user.isAi}
            isWhiteTintForHideButton={isOnPhoto}
            hasChatWithUser={hasChatWithUser || isPartner}
            customOnLike={customOnLike}
            customOnDislike={customOnDislike}
            onMessageSent={onMessageSent}
          />
        </GalleryControl>
      )}
    </View>
  );
};

const styles = createStyles({
  fill: {flex: 1},
  buttons: {
    position: 'absolute',
    left: scaleSize(24),
    right: scaleSize(24),
    bottom: galleryButtonsBottom,
  },
});
