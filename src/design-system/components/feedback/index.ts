export { Loader, type LoaderPropsType, LoaderStyles, type LoaderStylesType } from './Loader';
