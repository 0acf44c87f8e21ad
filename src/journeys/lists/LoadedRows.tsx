import type { ComponentProps, ReactNode } from 'react';
import { CardRows } from '../pages/CardRows';
import { Loaded } from '../pages/Loaded';
import { Message } from '../pages/Message';

interface Props<T> extends Omit<ComponentProps<typeof Loaded<T[]>>, 'children' | 'isList'> {
  title?: string;
  /** What to show if there are no items. It should explain what will appear here. */
  empty: ComponentProps<typeof Message>;
  /** Draws an item's row, which needs a key. */
  children(item: T): ReactNode;
}

/** A short list in a single card, which is loaded as a whole. */
export const LoadedRows = <T,>({ title, empty, children: row, ...loading }: Props<T>) => (
  <Loaded {...loading}>
    {(items) =>
      items.length === 0 ? <Message {...empty} /> : <CardRows title={title}>{items.map((item) => row(item))}</CardRows>
    }
  </Loaded>
);
