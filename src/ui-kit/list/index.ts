export { KovCarrossel, KovCarrosselTemplates } from './KovCarrossel';
export { KovFlatList } from './KovFlatList';
export { KovGridContainer } from './KovGridContainer';
export { type GridItemProps, KovGridItem } from './KovGridItem';
export { KovGridLayout } from './KovGridLayout';
export { KovRefreshControl } from './KovRefreshControl';
export { KovSectionList } from './KovSectionList';
export { KovSwipeListView } from './KovSwipeListView';
export { PeriodCarouselItem, type PeriodCarouselItemProps } from './PeriodCarouselItem';
