export { Loader, type LoaderPropsType, LoaderStyles, type LoaderStylesType } from './Loader';
export { ProgressBar, type ProgressBarPropsType, ProgressBarStyles, type ProgressBarStylesType } from './ProgressBar';
export { Rating, type RatingPropsType, RatingStyles, type RatingStylesType } from './Rating';
export { MAX_RATING, RATING_KIND, RATING_LABEL_OF_LIKE, RATING_TYPE } from './rating-kinds';
