import type { Clock } from '../clock';
import type { Account } from '../ledger';
import { sumOf } from '../money';
import { move } from '../paying';
import { beginDues, type Dues, endDues, paidDues, shorten } from './dues';
import type { Loan } from './loans';

/** A home that is still being built. Until the bank finances it, the customer pays the builder every month. */
export interface UnfinishedHome {
  /** The number of the contract with the builder. */
  contract: string;
  name: string;
  unit: string;
  block: string;
  begun: Date;
  value: number;
  payments: Dues;
  /** The loan with which the bank has paid the builder. It stays here when the loan has been repaid. */
  financing?: Loan;
}

export const paidToBuilder = ({ payments }: UnfinishedHome) => sumOf(paidDues(payments));
/** Includes the instalments for which there wasn't enough money yet. */
export const owedToBuilder = (home: UnfinishedHome) => home.value - paidToBuilder(home);

/**
 * The bank pays the builder with this loan. If the customer has paid instalments since the loan was calculated, the builder returns what
 * is too much. If the loan isn't enough, the customer goes on paying the rest.
 */
export function financeHome(clock: Clock, home: UnfinishedHome, loan: Loan): void {
  const { payments } = home;
  const left = owedToBuilder(home) - loan.amount;
  home.financing = loan;
  if (left > 0) shorten(clock, payments, loan.amount);
  else endDues(payments);
  if (left >= 0) return;
  const { counterpart, description, payer } = payments;
  const refund = { description: `Devolução ${description}`, refundOf: description, meaning: 'refund' as const };
  move(clock, { to: payer.account, amount: -left, counterpart, ...refund, date: clock.now() });
}

interface HomePurchase extends Omit<UnfinishedHome, 'begun' | 'payments'> {
  builder: string;
  account: Account;
  /** In cents, like the monthly instalment. */
  deposit: number;
  instalment: number;
}

/** The deposit is paid immediately. */
export function buyUnfinishedHome(clock: Clock, { builder, account, deposit, instalment, ...home }: HomePurchase): void {
  const rest = home.value - deposit;
  const months = Math.floor(rest / instalment);
  const last = rest - months * instalment;
  const payments = beginDues(clock, {
    owner: account.owner,
    reference: home.contract,
    description: 'Apartamento na planta',
    counterpart: builder,
    payer: { account },
    amounts: [deposit, ...Array(months).fill(instalment), ...(last > 0 ? [last] : [])],
    neverLapses: true,
  });
  account.owner.homes.push({ ...home, begun: clock.now(), payments });
}
