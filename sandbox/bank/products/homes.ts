import { shift } from '@/core/date/shift';
import type { World } from '../world';
import { owedOf, paidOf, planInstalment, type QuotaPayments } from './quotas';

/** A home that is still being built. Until the bank finances it, the customer pays the builder every month. */
export interface UnfinishedHome {
  /** The number of the contract with the builder. */
  contract: string;
  name: string;
  unit: string;
  block: string;
  begun: Date;
  value: number;
  payments: QuotaPayments;
}

export const paidToBuilder = ({ payments }: UnfinishedHome) => paidOf(payments);
export const owedToBuilder = ({ payments }: UnfinishedHome) => owedOf(payments);

/** The bank pays the rest, so nothing more is debited for the builder. */
export function settleWithBuilder(world: Pick<World, 'clock' | 'schedule'>, { payments }: UnfinishedHome): void {
  payments.total = paidOf(payments);
  planInstalment(world, payments);
}

/** The first payment was made with money from the sale of another home. */
export function buyUnfinishedHome({ clock, move, schedule }: World, home: UnfinishedHome, deposit: number, today: Date): void {
  const { payments, begun } = home;
  const { account, description, reference, instalment, counterpart } = payments;
  const pay = (amount: number) => move({ from: account, amount, description, reference, counterpart });
  clock.at(begun, () => {
    move({ to: account, amount: deposit, description: 'Transferência recebida', counterpart: 'Cartório do Lago' });
    pay(deposit);
  });
  let months = 1;
  for (; shift(begun, months, 'M') <= today; months += 1) clock.at(shift(begun, months, 'M'), () => pay(instalment));
  clock.at(today, () => planInstalment({ clock, schedule }, payments, shift(begun, months, 'M')));
  account.owner.homes.push(home);
}
