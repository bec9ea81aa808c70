import {memo} from 'react';
import {View} from 'react-native';
import type {User} from '@/api/adapters';
import {CardGradient, PhotoWithPreview} from '@/components/cards';
import {Carousel} from '@/components/carousel';
import {listPause} from '@/components/pressPause/createPressPause';
import {Pausable} from '@/components/pressPause/Pausable';
import {createStyles, DisplayPlace} from '@/core/theme';
import {useHasChatWith} from '@/hooks/useHasChatWith';
import {HomeTabsRoutes} from '@/navigation/routes';
import {ActionButtonsVertical} from '@/screens/cardActions/ActionButtonsVertical';
import {CARD_WIDTH, useCardHeight} from '../cardGeometry';
import {buttonColumnPlace} from './buttonColumnPlace';
import {type CardSlide, DETAILS_INDEX} from './cardSlides';
import {NameWithInfo} from './NameWithInfo';
import {PaginationInstLike} from './PaginationInstLike';
import {UserDetails} from './UserDetails';
import {useCardActions} from './useCardActions';
import {useCardPosition} from './useCardPosition';
import {usePrepareMedia} from './usePrepareMedia';

type FeedCardProps = {
  user: User;
  cardIndex: number;
  onPhotoLoadEnd?: () => void;
};

/** One member, full screen. The list hands it from member to member. */
export const FeedCard = memo(({user, cardIndex, onPhotoLoadEnd}: FeedCardProps) => {
  const height = useCardHeight();
  const slides = usePrepareMedia(user);
  const hasChatWithUser = useHasChatWith(user.id);
  const {carousel, resetKey, page, settled, hasArrived, showPage, settleOn} = useCardPosition(
    user.id,
    slides,
  );
  const {reportSlide, openGallery} = useCardActions({user, cardIndex, slides, hasChatWithUser});
  const showDetails = () => carousel.current?.scrollTo({index: DETAILS_INDEX, animated: true});

  const renderSlide = ({item, index}: {item: CardSlide; index: number}) =>
    item.type ? (
      <UserDetails
        user={user}
        slide={item}
        place={DisplayPlace.Feed}
        parentTab={HomeTabsRoutes.FeedTab}
      />
    ) : (
      <>
        <PhotoWithPreview
          variant="feed"
          item={item.photo}
          index={index}
          gender={user.gender}
          name={user.name}
          hasChatWithUser={hasChatWithUser}
          onPress={() => openGallery(index)}
          onLoadEnd={onPhotoLoadEnd}
        >
          {index === 0 && <CardGradient style={styles.gradient} />}
        </PhotoWithPreview>
        {index === 0 && (
          <NameWithInfo user={user} shouldResetExpanded={settled !== 0} onPress={showDetails} />
        )}
      </>
    );

  return (
    <View testID={`feed-card-${user.id}`} style={[styles.card, {height}]}>
      <Carousel
        ref={carousel}
        data={slides}
        renderItem={renderSlide}
        resetKey={resetKey}
        loop
        isWrapOnLast
        isResting={!hasArrived}
        activationDistance={7}
        onPageChange={showPage}
        onSnapToItem={index => {
          settleOn(index);
          reportSlide(index);
        }}
      />
      <PaginationInstLike slides={slides} page={page} />
      <Pausable pause={listPause} style={buttonColumnPlace}>
        <ActionButtonsVertical
          userId={user.id}
          name={user.name ?? ''}
          place={DisplayPlace.Feed}
          cardIndex={cardIndex}
          lastOnline={user.lastOnline}
          isAiUser={user.isAi}
          hasChatWithUser={hasChatWithUser}
        />
      </Pausable>
    </View>
  );
});

const styles = createStyles({
  card: {width: CARD_WIDTH, backgroundColor: '$black'},
  gradient: {height: '50%'},
});
