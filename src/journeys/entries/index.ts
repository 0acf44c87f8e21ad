export { canOpen } from './canOpen';
export type { Entry } from './Entry';
export { EntryList } from './EntryList';
export { EntryRows } from './EntryRows';
export { EntryTiles } from './EntryTiles';
export { openEntry } from './openEntry';
export { isOffered, useEntries } from './useEntries';
export { useOpener } from './useOpener';
