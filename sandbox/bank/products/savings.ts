import type { Customer } from '../customers';
import { firstOfMonth } from '../days';
import type { Account } from '../ledger';
import type { World } from '../world';
import { partOf } from './interest';
import { rateIn, SAVINGS } from './investment-products';

/** What the bank abroad pays every month. Its tax form is about these entries. */
export const INTEREST_ABROAD = 'Interest';

/** Only money that was there for the whole month earns something. This includes the interest that arrived when it began. */
function lainSince({ entries, balance }: Account, begin: Date): number {
  let least = balance;
  for (let place = entries.length - 1; place >= 0 && least > 0; place -= 1) {
    least = Math.min(least, entries[place].balance);
    if (entries[place].date <= begin) return least;
  }
  return 0;
}

/** On the first of every month after this day, accounts earn their interest for the month before. */
export function keepSavings({ clock, move }: Pick<World, 'clock' | 'move'>, customers: () => Customer[], after: Date): void {
  const begin = firstOfMonth(after);
  const first = new Date(after.getFullYear(), after.getMonth() + 1, 1);
  clock.at(first, () => {
    for (const to of customers().flatMap(({ accounts }) => accounts)) {
      const { variation, monthlyRate = variation ? rateIn(SAVINGS, begin) : 0, currency } = to;
      const amount = partOf(monthlyRate && lainSince(to, begin), monthlyRate, 100);
      if (amount > 0) move({ to, amount, currency, description: variation ? 'Rendimento da poupança' : INTEREST_ABROAD });
    }
    keepSavings({ clock, move }, customers, first);
  });
}
