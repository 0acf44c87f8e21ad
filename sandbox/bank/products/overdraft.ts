import { daysBetween } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import type { Account } from '../ledger';
import type { World } from '../world';

/** What the overdraft costs, as customers read it before they use it. All rates are percentages. */
export const OVERDRAFT = {
  /** Per month. */
  interest: 7.73,
  /** The tax for each day. */
  dailyTax: 0.0082,
  /** The tax on everything by which the debt grows. */
  firstTax: 0.38,
};

/** What an account owes for its overdraft in the month before this day. Only the balance at the end of each day counts. */
function costOf({ entries }: Account, end: Date) {
  const begin = shift(end, -1, 'M');
  const owedBefore = (day: Date) => Math.max(0, -(entries.findLast(({ date }) => date < day)?.balance ?? 0));
  let [days, growth, last] = [0, 0, owedBefore(begin)];
  for (let count = 1; count <= daysBetween(begin, end); count += 1) {
    const owed = owedBefore(shift(begin, count, 'd'));
    days += owed;
    growth += Math.max(0, owed - last);
    last = owed;
  }
  return {
    interest: Math.round((days * OVERDRAFT.interest) / 3000),
    tax: Math.round((days * OVERDRAFT.dailyTax + growth * OVERDRAFT.firstTax) / 100),
  };
}

/** On the first of every month, the bank debits the interest and the tax. If an account can't pay them, they remain owed. */
export function chargeOverdrafts(world: Pick<World, 'clock' | 'schedule'>, accounts: () => Account[]): void {
  const { clock, schedule } = world;
  const now = clock.now();
  const first = new Date(now.getFullYear(), now.getMonth() + 1, 1);
  const collect = (from: Account, amount: number, description: string) =>
    amount > 0 && schedule({ from, amount, currency: from.currency, date: first, description, isAgreed: true, owed: true });
  clock.at(first, () => {
    for (const account of accounts()) {
      const { interest, tax } = costOf(account, first);
      collect(account, interest, 'Juros do cheque especial');
      collect(account, tax, 'IOF do cheque especial');
    }
    chargeOverdrafts(world, accounts);
  });
}
