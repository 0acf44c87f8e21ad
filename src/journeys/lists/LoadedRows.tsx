import type { ComponentProps, ReactNode } from 'react';
import { CardRows } from '../pages/CardRows';
import { Loaded } from '../pages/Loaded';
import { Message } from '../pages/Message';

interface Props<T> extends Omit<ComponentProps<typeof Loaded<T[]>>, 'children' | 'isList'> {
  title?: string;
  /** What could be here, and how. */
  empty: ComponentProps<typeof Message>;
  /** The row of an item, with its key. */
  children(item: T): ReactNode;
}

/** A short list that comes at once, in one card. */
export const LoadedRows = <T,>({ title, empty, children: row, ...loading }: Props<T>) => (
  <Loaded {...loading}>
    {(items) =>
      items.length === 0 ? <Message {...empty} /> : <CardRows title={title}>{items.map((item) => row(item))}</CardRows>
    }
  </Loaded>
);
