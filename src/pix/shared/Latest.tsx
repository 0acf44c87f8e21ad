import type { ComponentProps, ReactElement } from 'react';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';

interface Props<T> {
  query: ComponentProps<typeof Loaded<T[]>>['query'];
  /** Must set a key. */
  renderRow(record: T): ReactElement;
  empty: ComponentProps<typeof Message>;
  /** The link to the full list. It is also there after an error or without entries. */
  all: { label: string; onPress(): void };
}

/** The latest entries of a list, for a tab on the Pix home. */
export function Latest<T>({ query, renderRow, empty, all }: Props<T>) {
  const way = <NavigationLine {...all} />;
  const hasFailed = query.data === undefined && query.error !== null;
  return (
    <>
      <Loaded query={query} isPart>
        {(records) => (
          <>
            {records.length === 0 && <Message {...empty} />}
            <CardRows>
              {records.map(renderRow)}
              {way}
            </CardRows>
          </>
        )}
      </Loaded>
      {hasFailed && <CardRows>{way}</CardRows>}
    </>
  );
}
