export { IconCard, type IconCardProps, IconCardTextsInOrder, IconCardTextsReversed } from './IconCard';
export { KovCell, KovCellBody, KovCellItem, KovCellLeft, KovCellRight } from './KovCell';
export { KovInfoCard, type KovInfoCardProps } from './KovInfoCard';
export { KovSectionHeader, type KovSectionHeaderProps } from './KovSectionHeader';
export { KovSimpleItem, type SimpleItemProps } from './KovSimpleItem';
export { KovStatusItem } from './KovStatusItem';
export { LabelledLine } from './LabelledLine';
export type { LineColor, LineConfig } from './row-lines';
