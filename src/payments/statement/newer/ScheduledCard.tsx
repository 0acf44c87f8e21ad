import { DateUtil } from '@/core/date';
import { writeOfAccount } from '@/journeys/amounts/of-account';
import { useFutureBalance } from '@/journeys/balances';
import { BalanceCard } from '../list/BalanceCard';
import { type Entry, totalOf } from '../record/entry';

interface Props {
  entries: Entry[];
  /** The home shows a similar total, but only until the end of the customer's month. */
  isOnHome: boolean;
}

export function ScheduledCard({ entries, isOnHome }: Props) {
  const { data } = useFutureBalance();
  if (entries.length === 0) return null;
  const note =
    isOnHome && data ? `Agendado até ${DateUtil.format(data.until, 'DD/MM')}: ${writeOfAccount(data.amount)}` : undefined;
  return <BalanceCard label="Total agendado" cents={totalOf(entries)} note={note} />;
}
