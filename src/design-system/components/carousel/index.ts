export {
  CAROUSEL_SLIDE_ITEM_WIDTH,
  Carousel,
  type CarouselPropsType,
  CarouselStyles,
  type CarouselStylesType,
  type SlideProps,
} from './Carousel';
export { Pagination, type PaginationPropsType, PaginationStyles, type PaginationStylesType } from './Pagination';
