import { shift } from '@/core/date/shift';
import type { Customer } from '../customers';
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
  callOff?(): void;
}

export const noticeFee = ({ plan }: Pick<NoticePlan, 'plan'>) => ({
  amount: noticePlans.find(({ id }) => id === plan)?.price ?? 0,
  description: 'Avisos por SMS',
});

/** Schedules the next fee. The price depends on the plan on that day. */
export function planNoticeFee(world: Pick<World, 'clock' | 'schedule'>, customer: Customer, contract: NoticePlan): void {
  contract.callOff?.();
  const [from] = customer.accounts;
  const date = shift(world.clock.now(), 1, 'M');
  const onEnd = (ending: string) => ending !== 'cancelled' && planNoticeFee(world, customer, contract);
  contract.callOff = world.schedule({ from, date, onEnd, ...noticeFee(contract) }).cancel;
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
