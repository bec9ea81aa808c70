import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {PaginationDots} from '@/components/carousel';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {cardHeight, cardWidth} from '../profileCard/geometry';
import {MatchCard} from '../profileCard/match/MatchCard';
import type {ProfileCardProps} from '../profileCard/ProfileSlide';
import {slidesOf} from '../profileCard/slides';
import {UserDetailsCarousel} from '../profileCard/UserDetailsCarousel';
import type {useMutualLike} from './useMutualLike';

type TurningCardProps = Omit<ProfileCardProps, 'shouldShowMatch'> & {
  basename?: string;
  flip: ReturnType<typeof useMutualLike>;
};

/** The slides in front, the match card behind them, and the dots below. */
export const TurningCard = ({flip, basename, ...card}: TurningCardProps) => {
  const {shouldShowMatch, isBackShown} = flip;
  const slides = slidesOf(useMemberMedia(card.user.id, 'users'), shouldShowMatch);
  const [page, setPage] = useState(0);

  // Not flattened, or an iPhone would let the turning faces cut through the backdrop.
  return (
    <View collapsable={false} style={styles.card}>
      {flip.hasBack && (
        <Animated.View
          aria-hidden={!isBackShown}
          style={[styles.face, !isBackShown && styles.waiting, flip.cardBackAnimationStyle]}
        >
          <MatchCard
            user={card.user}
            withAnimation
            shouldAnimate={isBackShown}
            onAnimationFinish={flip.onHeartsEnd}
          />
        </Animated.View>
      )}
      <Animated.View
        aria-hidden={isBackShown}
        pointerEvents={isBackShown ? 'none' : 'auto'}
        style={[styles.face, styles.front, flip.cardFrontAnimationStyle]}
      >
        <UserDetailsCarousel
          {...card}
          carouselData={slides}
          shouldShowMatch={shouldShowMatch}
          basename={flip.hasTurned ? undefined : basename}
          onPageChange={setPage}
        />
      </Animated.View>
      <PaginationDots
        curPage={page}
        maxPage={slides.length}
        activeDotColor={appTheme.$black}
        style={styles.dots}
      />
    </View>
  );
};

const styles = createStyles({
  card: {width: cardWidth, height: cardHeight},
  face: {...StyleSheet.absoluteFill, borderRadius: scaleSize(30), overflow: 'hidden'},
  front: {backfaceVisibility: 'hidden'},
  waiting: {opacity: 0},
  dots: {position: 'absolute', left: 0, right: 0, bottom: -scaleSize(18)},
});
