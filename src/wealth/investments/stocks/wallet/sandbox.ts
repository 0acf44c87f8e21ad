/*
 * Plays the bank for the stock wallet in the sandbox, from the suggestion to purchases, sales and
 * the report. The state lies in one book per customer, made by bookOf, while the shares themselves
 * are kept by the shared stocks sandbox under the same purpose. Purchases and sales first move the
 * shares and then call place, which records the orders and has the clock complete them later.
 * Amounts are in cents inside and become reais in the answers.
 */
import { DateUtil } from '@/core/date';
import {
  ANY,
  type Answer,
  answer,
  type Bank,
  type Customer,
  cents,
  drawTextPdf,
  HOSTS,
  investing,
  reais,
  refuse,
  sumOf,
} from '@/sandbox';
import { profileOf } from '../../profile/sandbox';
import {
  buyShares,
  COMPANIES,
  checkTrading,
  holdingsOf,
  lotsOf,
  priceOf,
  sellShares,
  stockOf,
  type Trade,
} from '../shared/sandbox';
import {
  confirmWallet,
  getMyWallet,
  getOrderDetailInprogress,
  getProfileAlocation,
  getSale,
  getSuggestedWallet,
  type MyWallet,
  type Sale,
  type StockOrder,
  sendSale,
  validateSale,
} from './operations';
import { dayOf, estimate, OrderState, ordersIn, RequestState } from './orders';

/**
 * Identifies the book as well as the holdings. Buying, selling and valuing must all use it, or the
 * wallet would lose sight of its own shares.
 */
const PURPOSE = 'stock wallet';
const REPORT = '/qor-tsb/api/v1/carteira5/relatorio';
/**
 * In cents, so the minimum is R$ 500,00.
 */
const LEAST = 50_000;
/** The time that the stock exchange needs in the sandbox. */
const TRADING_MS = 10_000;
/** The maximum share of stocks in all investments, in per cent, by the profile's code. */
const TOLERATED = [0, 0, 10, 30, 100];

const carteira = {
  codigoCarteira: 5,
  nomeCarteira: 'Carteira Corvane 5',
  textoLinkRelatorio: `https://${HOSTS.DRAXEL_SERVER}${REPORT}`,
};
/**
 * Must remain the beginning of COMPANIES, in the same order, because a purchase finds each company
 * again by its place in the estimate. The count must fit the 20% per title: five of them make
 * 100%.
 */
const CHOSEN = COMPANIES.slice(0, 5);
const titlesOf = (bank: Bank) =>
  CHOSEN.map((company) => ({ ...stockOf(company), percentualCarteira: 20, valorCotacao: reais(priceOf(company, bank)) }));

/** Newest order first. */
const bookOf = ({ records }: Customer) =>
  records(PURPOSE, () => ({
    requests: 0,
    state: 0,
    requested: 0,
    invested: 0,
    orders: [] as StockOrder[],
    sale: undefined as Sale | undefined,
  }));

const worthOf = (customer: Customer) => sumOf(holdingsOf(customer, PURPOSE));

function walletOf(customer: Customer): MyWallet {
  const { requests, state, requested, invested, orders } = bookOf(customer);
  // Without a request there is no `carteira`, which tells the client that the customer has no
  // portfolio.
  if (requests === 0) return { listaOrdens: [] };
  return {
    carteira,
    numeroSolicitacao: requests,
    valorSolicitacao: reais(requested),
    codigoEstadoSolicitacaoCarteira: state,
    valorAtual: reais(worthOf(customer)),
    valorInvestido: reais(invested),
    listaOrdens: orders,
  };
}

function place({ clock }: Bank, customer: Customer, trades: (Trade & { amount: number })[], isSale: boolean) {
  const book = bookOf(customer);
  const now = clock.now();
  // The numbers in codigoTipo continue from the orders already in the book, so they have to be
  // given before the new ones are added. After five orders, the next five get 6 to 10.
  const orders = trades.map(
    ({ company, quantity, amount }, at): StockOrder => ({
      ...stockOf(company),
      quantidade: quantity,
      valorTotal: reais(amount),
      codigoEstadoOrdem: OrderState.ORDER_INCLUDED,
      codigoTipo: book.orders.length + at + 1,
      [isSale ? 'dataSolicitacaoOrdemVenda' : 'dataSolicitacaoOrdemCompra']: DateUtil.format(now),
    }),
  );
  book.orders.unshift(...orders);
  book.requested = sumOf(trades);
  // Purchases add up, and a sale starts again from 0. This reads the amount set just before, so
  // the order of the two lines matters.
  book.invested = isSale ? 0 : book.invested + book.requested;
  book.state = isSale ? RequestState.SALES_REQUEST : RequestState.PURCHASE_REQUEST;
  // Kept for the callback below, which must not change the state if a newer request has been made
  // in the meantime.
  const number = ++book.requests;
  const traded = new Date(now.getTime() + TRADING_MS);
  clock.at(traded, () => {
    // These are the same objects as in the book, so the change shows in the next answer.
    for (const order of orders) order.codigoEstadoOrdem = OrderState.FULLY_TRADED_ORDER;
  });
  // A purchase is completed together with its orders. A sale stays requested until the day its
  // money is paid out, although its orders count as traded after ten seconds.
  clock.at(isSale ? investing.paidOutOn(COMPANIES[0].product, now) : traded, () => {
    if (book.requests === number) book.state = isSale ? RequestState.SALE_COMPLETED : RequestState.PURCHASE_COMPLETED;
  });
}

/**
 * Used both to validate and to send a sale, so the conditions are checked again when the customer
 * signs.
 */
function saleOf(bank: Bank, customer: Customer, id: number): Sale {
  checkTrading(bank, customer);
  const { orders, requests } = bookOf(customer);
  if (id !== carteira.codigoCarteira || worthOf(customer) === 0) throw refuse(422, 'Não há ações para vender nesta carteira');
  if (ordersIn('open', orders).length > 0)
    throw refuse(422, 'Há ordens em andamento', { providencia: 'Aguarde a negociação para vender.' });
  return {
    codigoCarteira: id,
    numeroSolicitacao: requests,
    valorEstimado: reais(worthOf(customer)),
    listaTitulos: lotsOf(customer, PURPOSE),
  };
}

export const answers: Answer[] = [
  answer(getSuggestedWallet, ({ customer, bank }) => ({
    carteira,
    textoDescricao: 'Cinco empresas de setores diferentes, com o mesmo peso. Os analistas revisam a escolha todo mês.',
    indicadorPerfilInvestimento: TOLERATED[profileOf(customer, bank).codigoPerfil] < 100 ? 'A' : 'L',
    valorMinimo: reais(LEAST),
    listaTitulos: titlesOf(bank),
  })),
  answer(getProfileAlocation, ({ customer, bank }) => {
    // Hides the imported sumOf within this answer, and adds up balances instead.
    const sumOf = (held: Customer['investments']) => held.reduce((sum, { balance }) => sum + balance, 0);
    // With investments of 1,000,000 cents and 10% tolerated, 100,000 may be in stocks. If 150,000
    // already are, the answer is -R$ 500,00, and the client turns the negative amount into 0.
    const most = Math.floor((sumOf(customer.investments) * TOLERATED[profileOf(customer, bank).codigoPerfil]) / 100);
    const held = sumOf(customer.investments.filter(({ assetClass }) => assetClass === investing.SHARES));
    return { listaClasses: [{ codigoClasse: 4, valorMaximoDisponivel: reais(most - held) }] };
  }),
  answer(getMyWallet, ({ customer }) => walletOf(customer)),
  answer(
    confirmWallet,
    ({ body, customer, account, bank }) => {
      checkTrading(bank, customer);
      const amount = cents(body.valorDoInvestimento);
      if (amount < LEAST) throw refuse(422, 'Valor abaixo do mínimo da carteira');
      // For 50,000 cents, each company gets 10,000. At a price of 3,000 that buys 3 shares for
      // 9,000, and the remaining 1,000 isn't spent.
      const trades = estimate({ listaTitulos: titlesOf(bank) }, amount).map(({ quantity, cost }, at) => ({
        company: COMPANIES[at],
        quantity,
        amount: cost,
      }));
      // Comes before place, so that no order is recorded if buying throws.
      buyShares(bank, account, trades, PURPOSE);
      place(bank, customer, trades, false);
      return walletOf(customer);
    },
    { fields: { 'carteira.codigoCarteira': carteira.codigoCarteira, valorDoInvestimento: ANY } },
  ),
  answer(getOrderDetailInprogress, ({ body, customer }) => {
    // The day is part of the path, where slashes would separate segments, so "05/03/2026" is
    // compared as "05-03-2026".
    const order = bookOf(customer).orders.find(
      (each) => each.codigoTipo === Number(body.codigoTipo) && dayOf(each)?.replaceAll('/', '-') === body.data,
    );
    if (!order) throw refuse(404, 'Ordem não encontrada');
    // All or nothing, as place never leaves an order partly traded.
    const quantidadeNegociada = order.codigoEstadoOrdem === OrderState.FULLY_TRADED_ORDER ? order.quantidade : 0;
    return { ...order, quantidadeNegociada, valorCotacao: reais(Math.round(cents(order.valorTotal) / order.quantidade)) };
  }),
  answer(validateSale, ({ body, customer, bank }) => saleOf(bank, customer, Number(body.id))),
  answer(sendSale, ({ body, customer, account, bank }) => {
    const sale = saleOf(bank, customer, body.codigoCarteira);
    // The number rises with each request, so a difference means that the customer has bought or
    // sold since the validation.
    if (sale.numeroSolicitacao !== body.numeroSolicitacao)
      throw refuse(422, 'Sua carteira mudou', { providencia: 'Confira a venda de novo.' });
    place(bank, customer, sellShares(bank, account, PURPOSE), true);
    bookOf(customer).sale = sale;
    return sale;
  }),
  answer(getSale, ({ customer }) => bookOf(customer).sale ?? {}),
  {
    operation: { method: 'GET', path: REPORT },
    forAnyone: true,
    give: () =>
      drawTextPdf(
        carteira.nomeCarteira,
        CHOSEN.map((each) => `${each.descricaoTitulo}: 20%`),
      ),
  },
];
