import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import { writeOfAccount } from '@/journeys/amounts/of-account';
import { useFutureBalance } from '@/journeys/balances';
import { BalanceCard } from '../list/BalanceCard';
import { type AccountEntry, totalOf } from '../record/entry';

interface Props {
  entries: AccountEntry[];
  /** The home shows a similar total, but only until the end of the customer's month. */
  isOnHome: boolean;
}

/** Without the two sums, a salary that is higher than all debits would look like something to pay. */
function labelOf(entries: AccountEntry[]): string {
  const incoming = entries.filter(({ cents }) => cents > 0);
  const outgoing = entries.filter(({ cents }) => cents < 0);
  const [received, paid] = [incoming, outgoing].map((each) => writeOfAccount(Money.abs(totalOf(each))));
  if (incoming.length === 0) return 'Total agendado a pagar';
  if (outgoing.length === 0) return 'Total agendado a receber';
  return `Total agendado: ${received} a receber menos ${paid} a pagar`;
}

export function ScheduledCard({ entries, isOnHome }: Props) {
  const { data } = useFutureBalance();
  if (entries.length === 0) return null;
  const note =
    isOnHome && data ? `Agendado até ${DateUtil.format(data.until, 'DD/MM')}: ${writeOfAccount(data.amount)}` : undefined;
  return <BalanceCard label={labelOf(entries)} cents={totalOf(entries)} note={note} />;
}
