import { shift } from '@/core/date/shift';
import type { Account } from '../ledger';
import type { Scheduled } from '../schedule';
import type { World } from '../world';
import { sumOf } from './cards';

/**
 * What a customer pays every month for something that isn't theirs yet, for example for a quota in a consortium, whose members
 * save together for a purchase. Past payments aren't kept here, but only in the account statement. Amounts are in cents.
 */
export interface QuotaPayments {
  /** For a quota, its group and its number. */
  reference: string;
  /** Who gets the money, if not the bank's own consortium company. */
  counterpart?: string;
  /** How the payments appear on the account statement. */
  description: string;
  account: Account;
  total: number;
  instalment: number;
  /** The last instalment couldn't be paid for lack of money. */
  isSuspended?: boolean;
  next?: Scheduled;
}

export const moveOf = ({ account: from, description, reference, counterpart = 'Kovara Consórcios' }: QuotaPayments) => ({
  from,
  description,
  counterpart,
  reference,
});

export const paymentsOf = ({ account, reference }: QuotaPayments) =>
  account.owner.accounts.flatMap(({ entries }) => entries).filter((entry) => entry.reference === reference && entry.amount < 0);

export const paidOf = (quota: QuotaPayments) => -sumOf(paymentsOf(quota));
export const owedOf = (quota: QuotaPayments) => Math.max(0, quota.total - paidOf(quota));

/** Schedules the next instalment. Also needed after payments that change the debt. */
export function planInstalment(
  world: Pick<World, 'clock' | 'schedule'>,
  quota: QuotaPayments,
  date = quota.next?.date ?? shift(world.clock.now(), 1, 'M'),
): void {
  quota.next?.cancel();
  quota.next = undefined;
  const owed = owedOf(quota);
  if (owed === 0) return;
  quota.next = world.schedule({
    ...moveOf(quota),
    amount: Math.min(quota.instalment, owed),
    date,
    onEnd(ending) {
      if (ending === 'refused') Object.assign(quota, { isSuspended: true, next: undefined });
      if (ending === 'done') planInstalment(world, quota, shift(date, 1, 'M'));
    },
  });
}
