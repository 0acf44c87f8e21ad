export type { Entry } from './Entry';
export { EntryList } from './EntryList';
export { EntryTiles } from './EntryTiles';
export { openEntry } from './openEntry';
export { useEntries } from './useEntries';
