import type { ReactElement } from 'react';
import { CardRows } from '../pages/CardRows';
import { Loaded, type LoadedProps } from '../pages/Loaded';

interface Props<T> extends Omit<LoadedProps<T[]>, 'children'> {
  title?: string;
  /** Draws an item's row, which needs a key. */
  children(item: T): ReactElement;
}

/** A short list in a single card, which is loaded as a whole. */
export const LoadedRows = <T,>({ title, children: row, ...loading }: Props<T>) => (
  <Loaded<T[]> {...loading}>{(items) => <CardRows title={title}>{items.map((item) => row(item))}</CardRows>}</Loaded>
);
