import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import { Divider } from '@/design-system/components/line/Divider';
import { type FutureEntry, readFutureEntry } from '@/journeys/balances';
import type { RecentEvent } from './data';
import { EventRow, type MoneyEvent } from './EventRow';

const SHOWN = 3;

/** The latest payments in and out. */
export const RecentEvents = ({ data }: { data: RecentEvent[] }) => (
  <EventRows
    testID="latest-entries"
    rows={data.map(({ day, ...event }) => ({ ...event, day: day ? DateUtil.newDate(day) : undefined }))}
  />
);

/** The next scheduled entries. */
export const FutureEvents = ({ data }: { data: FutureEntry[] }) => (
  <EventRows
    rows={data.slice(0, SHOWN).map((entry) => {
      const { day, amount } = readFutureEntry(entry);
      return { title: entry.descricao, iconName: amount > 0 ? 'banking-money-receive' : 'ui-calendar', day, cents: amount };
    })}
  />
);

const EventRows = ({ rows, testID }: { rows: MoneyEvent[]; testID?: string }) => (
  <View testID={testID} style={{ marginBottom: -12 }}>
    {rows.map((row, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: entries can be identical, and their order never changes
      <View key={index}>
        {index > 0 && <Divider />}
        <EventRow {...row} />
      </View>
    ))}
  </View>
);
