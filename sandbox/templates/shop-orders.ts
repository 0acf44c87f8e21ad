import { shift } from '@/core/date/shift';
import type { Customer } from '../bank/customers';
import { afterBankingDays, dayText, nextMidnight } from '../bank/days';
import type { Account } from '../bank/ledger';
import { type WholeCents, writeMoney } from '../bank/money';
import { refuse } from '../bank/requests/refuse';
import { done, goTo, type JourneyVisit, linesOf, orderOf, screen } from './describe';

/** What a customer has bought in the shop. Until seven days after the delivery, they can send it back. */
interface ShopOrder {
  number: number;
  from: Account;
  total: WholeCents;
  facts: Record<string, string>;
  bought: Date;
  arrives: Date;
  returned?: Date;
}

const SHOP = 'Lojinha Kov';
const PURCHASE = 'Compra';

export const ordersOf = (customer: Customer) => customer.records('shop orders', (): ShopOrder[] => []);

const lastDayOf = ({ arrives }: ShopOrder) => shift(arrives, 7, 'd');
const isInTime = (order: ShopOrder, now: Date) => now < nextMidnight(lastDayOf(order));

/** The shop promises the delivery in so many banking days. */
export function buy({ bank, customer }: JourneyVisit, order: Pick<ShopOrder, 'from' | 'total' | 'facts'>, days: number) {
  bank.move({ from: order.from, amount: order.total, description: PURCHASE, counterpart: SHOP, isSent: true });
  const bought = bank.clock.now();
  const arrives = afterBankingDays(bought, days);
  ordersOf(customer).unshift({ ...order, number: ordersOf(customer).length + 1, bought, arrives });
}

const stateOf = ({ returned, arrives }: ShopOrder, now: Date) =>
  returned ? `Devolvido em ${dayText(returned)}` : `${arrives > now ? 'Chega até' : 'Entregue em'} ${dayText(arrives)}`;

function find({ params, customer }: JourneyVisit): ShopOrder {
  const order = ordersOf(customer).find(({ number }) => number === Number(params.pedido));
  if (!order) throw refuse(404, 'Pedido não localizado');
  return order;
}

function list({ customer, bank }: JourneyVisit) {
  const items = ordersOf(customer).map((order) => ({
    title: Object.keys(order.facts)[0],
    value: writeMoney(order.total),
    description: stateOf(order, bank.clock.now()),
    action: goTo('order', { pedido: order.number }),
  }));
  return screen('HeaderList', 'Meus pedidos', { listProps: { items } });
}

function detail(visit: JourneyVisit) {
  const order = find(visit);
  const now = visit.bank.clock.now();
  const canReturn = !order.returned && isInTime(order, now);
  const events = [
    { title: `Comprado em ${dayText(order.bought)}`, auxiliarLines: [writeMoney(order.total)] },
    { title: stateOf(order, now), auxiliarLines: canReturn ? [`Você pode desistir até ${dayText(lastDayOf(order))}`] : [] },
  ];
  const action = orderOf('giveBack', { pedido: order.number });
  const footerParams = canReturn ? { passwordButton: { title: `Desistir e receber ${writeMoney(order.total)}`, action } } : {};
  return screen(
    'ContentVIZ',
    'Pedido',
    { items: [{ type: 'timeline', items: events }], contentLinesProps: [{ title: SHOP, items: linesOf(order.facts) }] },
    { footerParams },
  );
}

function giveBack(visit: JourneyVisit) {
  const order = find(visit);
  const { bank } = visit;
  if (order.returned) throw refuse(422, 'Este pedido já foi devolvido');
  if (!isInTime(order, bank.clock.now())) throw refuse(422, 'O prazo para desistir já passou');
  const refund = { description: 'Devolução de compra', counterpart: SHOP, meaning: 'refund', refundOf: PURCHASE } as const;
  bank.move({ to: order.from, amount: order.total, ...refund });
  order.returned = bank.clock.now();
  return done('Compra devolvida', { amount: writeMoney(order.total), description: 'O dinheiro voltou para a conta que pagou.' });
}

export const orderScreens = { orders: list, order: detail };
export const returning = { giveBack };
