import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import { Divider } from '@/design-system/components/line/Divider';
import type { FutureEntry } from '@/journeys/balances';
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
    rows={data.slice(0, SHOWN).map(({ descricao = '', data: day, valor, indicadorDC }) => {
      const isCredit = indicadorDC?.toUpperCase() === 'C';
      const amount = indicadorDC ? Money.cents(valor) : undefined;
      return {
        title: descricao,
        iconName: isCredit ? 'banking-money-receive' : 'ui-calendar',
        day: DateUtil.newDate(day),
        cents: isCredit || !amount ? amount : Money.minus(0, amount),
      };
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
