import { shift } from '@/core/date/shift';
import { type Account, meaningOf, seenFrom } from './ledger';
import { invoiceDebits } from './products/invoices';
import { bidDebits } from './products/quotas';
import { amountOf, type Plan, type Scheduled } from './schedule';

/** A scheduled payment as the owner of the account sees it: what leaves the account is negative. */
export function announced(account: Account, plan: Plan & { id: number }) {
  const seen = seenFrom(account, plan);
  return { ...plan, ...seen, description: plan.announcedAs ?? seen.description, meaning: meaningOf(account, plan) };
}

/** Keeps the numbers of payments that aren't scheduled yet apart from those of others. */
const FIRST_LATER = 1_000_000;

/** What follows a scheduled payment before the given day. It can't be cancelled yet. */
function laterOf({ id, date, isLate, later }: Scheduled, until: Date): (Plan & { id: number })[] {
  const known: (Plan & { id: number })[] = [];
  // After a late payment, the next one is already scheduled.
  for (const plan of (!isLate && later?.()) || []) {
    if (plan.date >= until || plan.date <= (known.at(-1)?.date ?? date)) break;
    known.push({ ...plan, amount: amountOf(plan), id: id + FIRST_LATER * (known.length + 1), isCancellable: false });
  }
  return known;
}

/**
 * Everything that will change the balance before the given day, and what is already scheduled for later: payments, whatever is paid
 * every month, card invoices that are debited automatically, and bids.
 */
export const plannedFor = (account: Account, now: Date, until: Date) =>
  [...account.scheduled.flatMap((plan) => [plan, ...laterOf(plan, until)]), ...invoiceDebits(account, now), ...bidDebits(account)]
    .sort((one, other) => one.date.getTime() - other.date.getTime())
    .map((plan) => announced(account, plan));

/**
 * The account's future entries. Every screen that lists them or shows their total has to use this. It looks two months ahead, because
 * a loan of several years would fill the list. Only what the customer has scheduled for a later day is included, too.
 */
export function futureEntriesOf(account: Account, now: Date) {
  const limit = shift(now, 62, 'd');
  return plannedFor(account, now, limit).filter(
    ({ isCancellable, continues, date }) => date < limit || (isCancellable && !continues),
  );
}
