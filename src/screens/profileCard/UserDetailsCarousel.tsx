import {useEffect, useRef} from 'react';
import {Carousel, type CarouselHandle} from '@/components/carousel';
import {sparkOnSlide} from '@/core/state';
import {createStyles} from '@/core/theme';
import {isIOS} from '@/platform/device';
import {cardWidth} from './geometry';
import {type ProfileCardProps, ProfileSlide} from './ProfileSlide';
import type {Slide} from './slides';

type UserDetailsCarouselProps = ProfileCardProps & {
  carouselData: Slide[];
  /** Moves to the photo whose base name holds this one, as soon as there is one. */
  basename?: string;
  onPageChange: (page: number) => void;
};

/** The slides of a profile card. They go round on an iPhone and stop at their ends elsewhere. */
export const UserDetailsCarousel = ({
  carouselData,
  basename,
  onPageChange,
  ...card
}: UserDetailsCarouselProps) => {
  const carousel = useRef<CarouselHandle>(null);

  const namedIndex = basename
    ? carouselData.findIndex(({photo}) => photo?.basename.includes(basename))
    : -1;
  useEffect(() => {
    if (namedIndex >= 0) {
      carousel.current?.scrollTo({index: namedIndex, animated: true});
    }
  }, [namedIndex]);

  const showDetails = () =>
    carousel.current?.scrollTo({
      index: carouselData.findIndex(({kind}) => kind === 'details'),
      animated: true,
    });

  return (
    <Carousel
      ref={carousel}
      data={carouselData}
      width={cardWidth}
      loop={isIOS}
      isWrapOnLast
      resetKey={card.shouldShowMatch}
      style={styles.carousel}
      onPageChange={onPageChange}
      onSnapToItem={index =>
        sparkOnSlide(card.user.id, Boolean(carouselData[index]?.photo?.isSpicy))
      }
      renderItem={({item, index}) => (
        <ProfileSlide {...card} slide={item} index={index} onInfoTextPress={showDetails} />
      )}
    />
  );
};

const styles = createStyles({carousel: {backgroundColor: '$alto'}});
