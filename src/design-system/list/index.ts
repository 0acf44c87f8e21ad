export { FlatList } from './FlatList';
export { SectionList } from './SectionList';
