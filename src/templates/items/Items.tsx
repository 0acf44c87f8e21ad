// biome-ignore-all lint/suspicious/noArrayIndexKey: what the server describes has no identifier but its place
import { type ComponentType, memo } from 'react';
import type { Item } from '../description/configuration';
import { entryOf, recordsOf } from '../description/reading';
import { Net } from './Net';

export interface ItemProps {
  item: Item;
}

/** What draws each type of item. Whatever else these need reaches them through a context. */
export type ItemTypes = Record<string, ComponentType<ItemProps>>;

export const knownItems = (items: Item[] | undefined, types: ItemTypes): Item[] =>
  recordsOf(items).filter(({ type }) => entryOf(types, type));

/** One item, drawn by its type. One that is unknown or can't be drawn is left out. */
export const TypedItem = memo(({ item, types }: ItemProps & { types: ItemTypes }) => {
  const Drawing = entryOf(types, item.type);
  return <Net description={item}>{Drawing && <Drawing item={item} />}</Net>;
});

/** A key that stays with a named item when the server adds or removes others. */
export const keyOf = ({ type, name }: Item, index: number) => `${type} ${name ?? index}`;

/** A few items, all at once. An item that holds items draws them with this again. */
export const Items = ({ items, types }: { items?: Item[]; types: ItemTypes }) =>
  recordsOf(items).map((item, index) => <TypedItem key={index} item={item} types={types} />);
