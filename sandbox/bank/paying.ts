import { Money } from '@/core/text';
import { type Account, move as enterMove, type Move } from './ledger';
import { enter, freeOf, reservesOf } from './products/holdings';
import { refuse } from './requests/refuse';
import type { Plan } from './schedule';

// The bank's rules for every debit, whichever way the customer takes: what an account can pay, and how much may leave it.

/** A phone that was released lately sends only this much a day. */
const QUARANTINE_A_DAY = 100_000;

/** Only the first account has investments behind it. */
const reserves = (account: Account) => (account === account.owner.accounts[0] ? reservesOf(account.owner) : []);

/** What the account can pay at once: its balance, what the bank redeems for it, and its overdraft. */
export const usableOf = (account: Account, sparesOverdraft = false): number =>
  reserves(account).reduce((sum, reserve) => sum + freeOf(reserve), account.balance + (sparesOverdraft ? 0 : account.overdraft));

export function checkFunds(account: Account, amount: number): void {
  if (usableOf(account) < amount) throw refuse(422, 'Saldo insuficiente');
}

const isOn = (day: Date) => (each: { date: Date }) => each.date.toDateString() === day.toDateString();

/** How much this customer may still send on that day. What waits for the day counts already. */
export function allowanceOf({ device, accounts }: Account['owner'], day: Date): number {
  if (device !== 'QUARENTENA') return Number.POSITIVE_INFINITY;
  const sent = accounts.flatMap(({ entries }) => entries.filter(isOn(day)).filter(({ isSent }) => isSent));
  const waiting = accounts.flatMap((account) =>
    account.scheduled.filter(isOn(day)).filter(({ isSent, from }) => isSent && from === account),
  );
  return QUARANTINE_A_DAY - Money.sum([...sent, ...waiting].map(({ amount }) => Math.abs(amount)));
}

export function checkAllowance({
  from,
  to,
  amount,
  isSent,
  date,
}: Pick<Plan, 'from' | 'to' | 'amount' | 'isSent' | 'date'>): void {
  if (!from || !isSent || to?.owner === from.owner) return;
  if (amount > allowanceOf(from.owner, date)) throw refuse(422, 'Em carência, o limite é de R$ 1.000,00 por dia');
}

/** Moves the money, or refuses and changes nothing. What the account lacks is redeemed first, and the overdraft comes last. */
export function move(order: Move & { date: Date }): void {
  const { from, amount, date, sparesOverdraft } = order;
  checkAllowance(order);
  if (from && from.balance < amount && usableOf(from, sparesOverdraft) >= amount && order.to !== from) {
    for (const reserve of reserves(from)) {
      const part = Math.min(amount - from.balance, freeOf(reserve));
      if (part <= 0) continue;
      enterMove({ to: from, amount: part, description: 'Resgate automático', counterpart: reserve.name, date });
      enter(from.owner, reserve, { kind: 'redemption', date, amount: -part, due: date });
    }
  }
  enterMove(order);
}
