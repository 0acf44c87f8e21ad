export type { HeaderButton } from './header-buttons';
export { KovCollapsibleHeaderList, type KovCollapsibleHeaderListProps } from './KovCollapsibleHeaderList';
export { HEADER_HEIGHT, KovNavigationHeader, type KovNavigationHeaderProps } from './KovNavigationHeader';
