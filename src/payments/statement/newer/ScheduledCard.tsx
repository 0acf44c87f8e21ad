import { DateUtil } from '@/core/date';
import { writeReais } from '@/journeys/amounts/amounts';
import { useFutureBalance } from '@/journeys/balances';
import { BalanceCard } from '../list/BalanceCard';
import { type Entry, totalOf } from '../record/entry';

interface Props {
  entries: Entry[];
  /** The home tells a sum of these too, but only until the customer's month ends. */
  isOnHome: boolean;
}

export function ScheduledCard({ entries, isOnHome }: Props) {
  const { data } = useFutureBalance();
  if (entries.length === 0) return null;
  const note = isOnHome && data ? `Agendado até ${DateUtil.format(data.until, 'DD/MM')}: ${writeReais(data.amount)}` : undefined;
  return <BalanceCard label="Total agendado" cents={totalOf(entries)} note={note} />;
}
