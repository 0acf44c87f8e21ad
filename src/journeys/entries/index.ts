export { canOpen } from './canOpen';
export type { CardEntry, Entry } from './Entry';
export { type CardSize, EntryCards } from './EntryCards';
export { EntryList } from './EntryList';
export { EntryRows } from './EntryRows';
export { EntryTiles, TILES_IN_A_ROW } from './EntryTiles';
export { openEntry } from './openEntry';
export { useCanOpen } from './useCanOpen';
export { isOffered, useEntries } from './useEntries';
