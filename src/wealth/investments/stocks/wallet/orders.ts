import { DateUtil } from '@/core/date';
import { type Cents, Money } from '@/core/text';
import { UNKNOWN_STATE } from '@/journeys/tracker/states';
import type { MyWallet, StockOrder, SuggestedWallet } from './operations';

export const OrderState = {
  ORDER_INCLUDED: 1,
  PARTIALLY_TRADED_ORDER: 2,
  ORDER_PARTIALLY_CONCLUDED: 3,
  FULLY_TRADED_ORDER: 4,
  NOT_TRADED_ORDER: 5,
  CANCELED_ORDER: 6,
  ORDER_NOT_INCLUDED: 7,
};

export const RequestState = { PURCHASE_REQUEST: 1, PURCHASE_COMPLETED: 2, SALES_REQUEST: 3, SALE_COMPLETED: 4 };

export const GROUP_TITLES = { open: 'Em andamento', traded: 'Negociadas', untraded: 'Não negociadas' };
export type Group = keyof typeof GROUP_TITLES;
export const GROUPS = Object.keys(GROUP_TITLES) as Group[];

/** Orders that were only partly traded appear in two groups. */
const STATES: Record<number, { text: string; groups: Group[] } | undefined> = {
  [OrderState.ORDER_INCLUDED]: { text: 'Enviada', groups: ['open'] },
  [OrderState.PARTIALLY_TRADED_ORDER]: { text: 'Negociada em parte', groups: ['open', 'traded'] },
  [OrderState.ORDER_PARTIALLY_CONCLUDED]: { text: 'Encerrada em parte', groups: ['traded', 'untraded'] },
  [OrderState.FULLY_TRADED_ORDER]: { text: 'Negociada', groups: ['traded'] },
  [OrderState.NOT_TRADED_ORDER]: { text: 'Não negociada', groups: ['untraded'] },
  [OrderState.CANCELED_ORDER]: { text: 'Cancelada', groups: ['untraded'] },
  [OrderState.ORDER_NOT_INCLUDED]: { text: 'Não enviada', groups: ['untraded'] },
};

/** An order in a state that we don't know must not disappear from the lists. */
const viewOf = ({ codigoEstadoOrdem }: StockOrder) => STATES[codigoEstadoOrdem] ?? { text: UNKNOWN_STATE, groups: ['open'] };

/** The newest orders come first, as the bank sends them. */
export const ordersIn = (group: Group, orders: StockOrder[] = []) =>
  orders.filter((order) => viewOf(order).groups.includes(group));

export const stateOf = (order: StockOrder) => viewOf(order).text;
export const sideOf = (order: StockOrder) => (order.dataSolicitacaoOrdemCompra ? 'Compra' : 'Venda');
export const dayOf = (order: StockOrder) => order.dataSolicitacaoOrdemCompra || order.dataSolicitacaoOrdemVenda;

/** The last day on which such orders were given, as "YYYYMMDD". */
const lastDay = (orders: StockOrder[], day: 'dataSolicitacaoOrdemCompra' | 'dataSolicitacaoOrdemVenda') =>
  orders
    .map((order) => DateUtil.format(order[day] ?? '', 'YYYYMMDD'))
    .sort()
    .at(-1);

/**
 * Shown instead of the value if the portfolio is being sold, or has been sold. The orders have to confirm it: if the bank's codes
 * are others, customers must still be able to sell.
 */
export function saleTextOf({ codigoEstadoSolicitacaoCarteira: state = 0, listaOrdens = [] }: MyWallet): string | undefined {
  const sold = lastDay(listaOrdens, 'dataSolicitacaoOrdemVenda');
  if (!sold || sold < (lastDay(listaOrdens, 'dataSolicitacaoOrdemCompra') ?? '')) return undefined;
  return { [RequestState.SALES_REQUEST]: 'Venda solicitada', [RequestState.SALE_COMPLETED]: 'Venda concluída' }[state];
}

/**
 * Used if the answer to a purchase gets lost. Returns true if there is a new request that isn't a sale, and is for this amount. As only whole
 * shares are bought, less than the price of one of each is left.
 */
export function isPurchaseAfter(former: MyWallet, mine: MyWallet, cents: Cents, { listaTitulos }: SuggestedWallet) {
  const left = Money.minus(cents, Money.cents(mine.valorSolicitacao) ?? 0);
  const isSpent = left >= 0 && left < Money.sum(listaTitulos.map(({ valorCotacao }) => Money.cents(valorCotacao)));
  return isSpent && mine.numeroSolicitacao !== former.numeroSolicitacao && !saleTextOf(mine);
}

/** The current value, or what was paid as long as the purchase is being traded. */
export const worthOf = ({ codigoEstadoSolicitacaoCarteira: state, valorAtual, valorInvestido }: MyWallet) =>
  Money.cents(state === RequestState.PURCHASE_COMPLETED ? valorAtual : valorInvestido);

/** The whole shares that this amount can buy at today's prices. The rest stays in the account. */
export const estimate = ({ listaTitulos }: Pick<SuggestedWallet, 'listaTitulos'>, cents: Cents) =>
  listaTitulos.map(({ percentualCarteira, valorCotacao, ...stock }) => {
    const price = Money.cents(valorCotacao);
    const quantity = Math.floor((cents * percentualCarteira) / 100 / price);
    return { ...stock, quantity, cost: Money.times(price, quantity) };
  });
