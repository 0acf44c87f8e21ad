import type { Clock } from '../clock';
import type { Account } from '../ledger';
import { sumOf } from './cards';
import { beginDues, type Dues, endDues, paidDues } from './dues';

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
}

export const paidToBuilder = ({ payments }: UnfinishedHome) => sumOf(paidDues(payments));
/** Includes the instalments for which there wasn't enough money yet. */
export const owedToBuilder = (home: UnfinishedHome) => home.value - paidToBuilder(home);

/** The bank pays the rest, so nothing more is debited for the builder. */
export const settleWithBuilder = ({ payments }: UnfinishedHome) => endDues(payments);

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
