// For other areas with screens that a server describes. To open a journey, use `open(journeyRecord({ … }))`.
export type { Configuration, Item } from './description/configuration';
export { addInPath, entryOf, isRecord, recordsOf } from './description/reading';
export { evaluate } from './expressions/evaluate';
export { type ItemProps, Items, type ItemTypes } from './items/Items';
