import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import type { Cents } from '@/core/text';
import { KovUser } from '@/core/user';
import { Divider } from '@/design-system/components/line/Divider';
import { useAmountsShown, useReais } from '@/journeys/amounts/amounts';
import { ofAccount } from '@/journeys/amounts/of-account';
import { type FutureEntry, readFutureEntry } from '@/journeys/balances';
import { MoneyRow } from '../entries/MoneyRow';

export interface MoneyEvent {
  title: string;
  iconName: string;
  color?: string;
  /** The card or the other bank, because the balance above doesn't include them. */
  source?: string;
  day?: string | Date;
  /** Negative for expenses. */
  cents?: Cents<string>;
}

const SHOWN = 3;

/** The latest payments in and out. */
export const RecentEvents = ({ data }: { data: MoneyEvent[] }) => <EventRows testID="latest-entries" rows={data} />;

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

/** An entry on the home screen, where the customer may have hidden all amounts. */
function EventRow({ source, day, cents, ...row }: MoneyEvent) {
  const reais = useReais();
  const isCredit = useAmountsShown() && (cents ?? 0) > 0; // when amounts are hidden, the colour mustn't show if money came in or went out
  const amount = cents === undefined ? undefined : `${isCredit ? '+ ' : ''}${reais(ofAccount(cents))}`;
  return <MoneyRow {...row} notes={[source, day && dayName(day)]} amount={amount} tone={isCredit ? 'credit' : 'debit'} />;
}

/** "hoje", "ontem", "amanhã" or "23/12". */
function dayName(day: string | Date): string {
  const names: Record<number, string> = { [-1]: 'ontem', 0: 'hoje', 1: 'amanhã' };
  const away = [-1, 0, 1].find((days) => DateUtil.isSameDate(day, DateUtil.addDays(KovUser.serverNow(), days)));
  return away === undefined ? DateUtil.format(day, 'DD/MM') : names[away];
}
