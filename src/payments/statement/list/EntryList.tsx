import type { ComponentProps } from 'react';
import type { Navigation } from '@/core/navigation';
import { RecordList } from '@/journeys/lists/RecordList';
import { inOnePage } from '@/journeys/lists/records';
import type { Grouping } from '@/journeys/lists/sections';
import { openEntry } from '../detail/openEntry';
import type { Entry } from '../record/entry';
import { Currency } from './currency';
import { DayHeading } from './DayHeading';
import { writeDay } from './days';
import { EntryRow } from './EntryRow';

type ListProps = ComponentProps<typeof RecordList<Entry, never>>;

interface Props extends Omit<ListProps, 'list' | 'renderRow' | 'grouping'> {
  navigation: Navigation;
  query: Parameters<typeof inOnePage>[0];
  /** In the order in which they stand. Absent until they have come. */
  entries: Entry[] | undefined;
  /** From `byDay`. */
  grouping: Grouping<Entry>;
  dayBalances?: Map<string, number>;
  currency?: string;
}

const FUTURE = 'Lançamentos futuros';

/** A section for each day. With `gathersFuture` all that is still to come shares one. */
export const byDay = (titleOf: (day: string) => string, { gathersFuture = false } = {}): Grouping<Entry> => ({
  keyOf: ({ day, isFuture }) => (isFuture && gathersFuture ? FUTURE : day),
  titleOf: ({ day, isFuture }) => (isFuture && gathersFuture ? FUTURE : titleOf(day)),
});

const idOf = ({ id }: Entry) => id;

/** Entries by day, each day with its balance. Those that have a detail open it. */
export function EntryList({ navigation, query, entries, dayBalances, currency, ...list }: Props) {
  const noteOf = (entry: Entry) =>
    list.grouping.keyOf(entry) === FUTURE ? [writeDay(entry.day), entry.note].filter(Boolean).join(' · ') : entry.note;
  return (
    <Currency value={currency}>
      <RecordList
        list={inOnePage(query, entries, idOf)}
        renderHeading={({ key, title = '' }) => <DayHeading title={title} balance={dayBalances?.get(key)} />}
        renderRow={(entry) => (
          <EntryRow
            title={entry.title}
            note={noteOf(entry)}
            cents={entry.cents}
            hasArrow
            onPress={entry.hasDetail ? () => void openEntry(entry, navigation, currency) : undefined}
          />
        )}
        {...list}
      />
    </Currency>
  );
}
