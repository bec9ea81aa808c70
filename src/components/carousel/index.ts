export {Carousel, type CarouselHandle} from './Carousel';
export {PaginationDots} from './PaginationDots';
export {AutoCarousel} from './AutoCarousel';
