// For other areas whose screens a server describes. A journey is opened with `open(journeyRecord({ … }))`.
export type { Configuration, Item } from './description/configuration';
export { addInPath, entryOf, isRecord, recordsOf } from './description/reading';
export { evaluate } from './expressions/evaluate';
export { type ItemProps, Items, type ItemTypes, TypedItem } from './items/Items';
