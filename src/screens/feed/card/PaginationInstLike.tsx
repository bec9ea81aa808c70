import {PaginationDots} from '@/components/carousel';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import type {CardSlide} from './cardSlides';

/** The dots over a card: black on its light slides, white on the others. */
export const PaginationInstLike = ({slides, page}: {slides: CardSlide[]; page: number}) => (
  <PaginationDots
    curPage={page}
    maxPage={slides.length}
    sizeRatio={1.1}
    activeDotColor={slides[page]?.type ? appTheme.$black : appTheme.$white}
    style={styles.dots}
  />
);

const styles = createStyles({
  dots: {position: 'absolute', left: 0, right: 0, bottom: tabBarHeightWithOffset + scaleSize(12)},
});
