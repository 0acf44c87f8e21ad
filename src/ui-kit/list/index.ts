export { KovCarrossel, type KovCarrosselProps, KovCarrosselTemplates } from './KovCarrossel';
export { KovFlatList } from './KovFlatList';
export { KovGridContainer, type KovGridContainerProps } from './KovGridContainer';
export { type GridItemProps, KovGridItem } from './KovGridItem';
export { KovGridLayout, type KovGridLayoutProps } from './KovGridLayout';
export { KovRefreshControl } from './KovRefreshControl';
export { KovSectionList } from './KovSectionList';
export { KovSwipeListView, type KovSwipeListViewProps } from './KovSwipeListView';
export { PeriodCarouselItem, type PeriodCarouselItemProps } from './PeriodCarouselItem';
