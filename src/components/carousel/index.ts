export {AutoCarousel} from './AutoCarousel';
export {Carousel, type CarouselHandle} from './Carousel';
export {PaginationDots} from './PaginationDots';
