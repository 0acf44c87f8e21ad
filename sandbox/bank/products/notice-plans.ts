import { accountInUse } from '../asking';
import type { Customer } from '../customers';
import { nextDebit, type Repeated, repeat } from '../schedule';
import type { World } from '../world';

/** Plans for notices by SMS. The price is monthly, in cents. */
export const noticePlans = [
  { id: 'ESSENCIAL', title: 'Plano Essencial', price: 390, description: 'Compras no cartão e saques.' },
  { id: 'COMPLETO', title: 'Plano Completo', price: 690, description: 'Tudo do Essencial, mais Pix, transferências e boletos.' },
  { id: 'TOTAL', title: 'Plano Total', price: 990, description: 'Todos os avisos, e o saldo toda manhã.' },
];

export interface NoticePlan {
  phone: { DDD: string; number: string; numberWithMask: string };
  plan: string;
  /** The services that the customer has turned off. */
  off: Set<number>;
  charge?: Repeated;
}

export const noticeFee = ({ plan }: Pick<NoticePlan, 'plan'>) => ({
  amount: noticePlans.find(({ id }) => id === plan)?.price ?? 0,
  description: 'Avisos por SMS',
});

/** The fee is due every month from now on, on today's day, and debited from the account that the customer is using. */
export function planNoticeFee({ clock, schedule }: Pick<World, 'clock' | 'schedule'>, customer: Customer, contract: NoticePlan) {
  contract.charge?.cancel();
  const from = accountInUse(customer);
  const now = clock.now();
  contract.charge = repeat(schedule, (last) => ({
    from,
    date: nextDebit(last?.date ?? now, now.getDate()),
    ...noticeFee(contract),
    owed: true,
  }));
}

export function sendNotices(
  world: Pick<World, 'clock' | 'schedule'>,
  customer: Customer,
  { DDD, number }: Pick<NoticePlan['phone'], 'DDD' | 'number'>,
  plan = 'ESSENCIAL',
): void {
  const numberWithMask = `(${DDD})${number.slice(0, -4)}-${number.slice(-4)}`;
  const contract: NoticePlan = { phone: { DDD, number, numberWithMask }, plan, off: new Set() };
  customer.noticePlans.push(contract);
  planNoticeFee(world, customer, contract);
}
