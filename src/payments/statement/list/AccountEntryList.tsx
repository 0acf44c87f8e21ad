import type { ComponentProps } from 'react';
import type { Navigation } from '@/core/navigation';
import type { Cents } from '@/core/text';
import { RecordList } from '@/journeys/lists/RecordList';
import { inOnePage } from '@/journeys/lists/records';
import type { Grouping } from '@/journeys/lists/sections';
import { openAccountEntry } from '../detail/openAccountEntry';
import { type AccountEntry, isMovement } from '../record/entry';
import { DayHeading } from './DayHeading';
import { writeDay } from './days';
import { EntryRow } from './EntryRow';

type ListProps = ComponentProps<typeof RecordList<AccountEntry, never>>;

interface Props extends Omit<ListProps, 'list' | 'renderRow' | 'grouping'> {
  navigation: Navigation;
  query: Parameters<typeof inOnePage>[0];
  /** Already sorted. Undefined until they have been loaded. */
  entries: AccountEntry[] | undefined;
  /** The result of `byDay`. */
  grouping: Grouping<AccountEntry>;
  dayBalances?: Map<string, Cents<string>>;
}

const FUTURE = 'Lançamentos futuros';

/** Groups entries by day. With `gathersFuture`, all scheduled ones are in one section. */
export const byDay = (titleOf: (day: string) => string, { gathersFuture = false } = {}): Grouping<AccountEntry> => ({
  keyOf: ({ day, isFuture }) => (isFuture && gathersFuture ? FUTURE : day),
  titleOf: ({ day, isFuture }) => (isFuture && gathersFuture ? FUTURE : titleOf(day)),
});

const idOf = ({ id }: AccountEntry) => id;

/** Entries by day with the balance of each day. Each opens its details, except the opening balance, which has none. */
export function AccountEntryList({ navigation, query, entries, dayBalances, ...list }: Props) {
  const noteOf = (entry: AccountEntry) =>
    list.grouping.keyOf(entry) === FUTURE ? [writeDay(entry.day), entry.note].filter(Boolean).join(' · ') : entry.note;
  return (
    <RecordList
      list={inOnePage(query, entries, idOf)}
      renderHeading={({ key, title = '' }) => <DayHeading title={title} balance={dayBalances?.get(key)} />}
      renderRow={(entry) => (
        <EntryRow
          title={entry.title}
          note={noteOf(entry)}
          cents={entry.cents}
          hasArrow
          onPress={isMovement(entry.wire) ? () => void openAccountEntry(entry, navigation) : undefined}
        />
      )}
      {...list}
    />
  );
}
