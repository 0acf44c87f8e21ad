export { IconCard, IconCardTextsInOrder, IconCardTextsReversed } from './IconCard';
export { KovCell, KovCellBody, KovCellItem, KovCellLeft, KovCellRight } from './KovCell';
export { KovInfoCard } from './KovInfoCard';
export { KovSectionHeader } from './KovSectionHeader';
export { KovSimpleItem, type SimpleItemProps } from './KovSimpleItem';
export { KovStatusItem } from './KovStatusItem';
export { LabelledLine } from './LabelledLine';
