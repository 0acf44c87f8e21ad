// biome-ignore-all lint/suspicious/noArrayIndexKey: what the server describes has no identifier but its place
import { type ComponentType, memo } from 'react';
import type { Item } from '../description/configuration';
import { entryOf, recordsOf } from '../description/reading';
import { Net } from './Net';

export interface ItemProps {
  item: Item;
}

/** The component for each type of item. Everything else that these components need comes from contexts. */
export type ItemTypes = Record<string, ComponentType<ItemProps>>;

export const knownItems = (items: Item[] | undefined, types: ItemTypes): Item[] =>
  recordsOf(items).filter(({ type }) => entryOf(types, type));

/** Draws an item by its type. Unknown or faulty ones are left out. */
export const TypedItem = memo(({ item, types }: ItemProps & { types: ItemTypes }) => {
  const Drawing = entryOf(types, item.type);
  return <Net description={item}>{Drawing && <Drawing item={item} />}</Net>;
});

/** Draws a short list of items. Items that contain others use this too. */
export const Items = ({ items, types }: { items?: Item[]; types: ItemTypes }) =>
  recordsOf(items).map((item, index) => <TypedItem key={index} item={item} types={types} />);
