import type { ComponentProps, ReactElement } from 'react';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';

interface Props<T> {
  query: ComponentProps<typeof Loaded<T[]>>['query'];
  /** Each with its key. */
  renderRow(record: T): ReactElement;
  empty: ComponentProps<typeof Message>;
  /** The way to the whole list. An empty or failed tab has it too: the list may still have more. */
  all: { label: string; onPress(): void };
}

/** The newest few of a list, in a tab of the hub. */
export function Latest<T>({ query, renderRow, empty, all }: Props<T>) {
  const way = <NavigationLine chevron {...all} />;
  if (query.data?.length) {
    return (
      <CardRows>
        {query.data.map(renderRow)}
        {way}
      </CardRows>
    );
  }
  return (
    <>
      <Loaded query={query} shapes={1}>
        {() => <Message {...empty} />}
      </Loaded>
      {(query.data || query.error) && <CardRows>{way}</CardRows>}
    </>
  );
}
