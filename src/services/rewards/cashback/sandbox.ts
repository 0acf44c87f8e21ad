import { DateUtil } from '@/core/date';
import {
  ANY,
  answer,
  answerAnyone,
  type Bank,
  type Customer,
  catalogue,
  described,
  type JourneyVisit,
  paying,
  reais,
  refuse,
  type SandboxJourney,
  writeReais,
} from '@/sandbox';
import { GravarErroCanal } from '../shared/reported';
import { LancamentosFuturosCashback, SaldoAtualCashback } from './operations';

const { categories, products, shops } = catalogue;
const { done, goTo, screen } = described;

interface Cashback {
  shop: string;
  /** In cents. */
  amount: number;
  date: Date;
  isPending?: boolean;
}

/** The cashback already paid by the shops, and what is still expected. */
const cashbackOf = (customer: Customer, bank: Bank) =>
  customer.records<Cashback[]>('cashback', () => {
    if (customer.isNewcomer || customer.mode !== 'PF') return [];
    const daysAgo = (days: number) => DateUtil.addDays(bank.clock.now(), -days);
    return [
      { shop: 'Quintal da Moda', amount: 1176, date: daysAgo(-18), isPending: true },
      { shop: 'Casa Jatobá', amount: 899, date: daysAgo(9) },
      { shop: 'Livraria Maré Alta', amount: 479, date: daysAgo(26) },
      { shop: 'Tomada & Cia', amount: 3747, date: daysAgo(48) },
    ];
  });

const sum = (entries: Cashback[]) => entries.reduce((total, { amount }) => total + amount, 0);
const monthOf = (date: Date) => date.getFullYear() * 12 + date.getMonth() + 1;

export const answers = [
  answer(
    SaldoAtualCashback,
    ({ customer, bank, body: { mesInicio, anoInicio, mesFim, anoFim } }) => {
      const isWithin = (month: number) => month >= anoInicio * 12 + mesInicio && month <= anoFim * 12 + mesFim;
      const received = cashbackOf(customer, bank).filter(({ isPending, date }) => !isPending && isWithin(monthOf(date)));
      return { valorTotalCashback: reais(sum(received)) };
    },
    { fields: { mesInicio: ANY, anoInicio: ANY, mesFim: ANY, anoFim: ANY, numeroPagina: 1 } },
  ),
  answer(LancamentosFuturosCashback, ({ customer, bank }) => {
    const pending = cashbackOf(customer, bank).filter(({ isPending }) => isPending);
    return { saldo: reais(sum(pending)), quantidadeOcorrenciaListaLancamento: pending.length };
  }),
  answerAnyone(GravarErroCanal, () => undefined, {
    fields: { endPoint: ANY, dadosRequest: ANY, errorCode: '', errorMessage: ANY },
  }),
];

function statement({ customer, bank }: JourneyVisit) {
  const items = cashbackOf(customer, bank).map(({ shop, amount, date, isPending }) => ({
    icon: 'fin-kov-store',
    title: shop,
    value: writeReais(amount),
    description: `${isPending ? 'Previsto para' : 'Recebido em'} ${DateUtil.format(date, 'DD/MM/YYYY')}`,
  }));
  return screen('HeaderList', 'Extrato de cashback', {
    headerProps: { title: 'O que volta para você', description: 'O valor entra na conta quando a loja confirma a compra.' },
    listProps: { items, emptyText: 'Compre em uma loja parceira, e uma parte do valor volta para você.' },
  });
}

const percent = (shop: catalogue.Shop) => `${String(shop.cashback).replace('.', ',')}% de cashback`;

function shopsOfCategory({ params: { codigoCategoria, nomeCategoria } }: JourneyVisit) {
  const items = shops
    .filter(({ category }) => category === Number(codigoCategoria))
    .map((shop) => ({
      image: catalogue.pictureAt('lojas', shop.id),
      title: shop.name,
      description: percent(shop),
      action: goTo('oferta', { codigoOferta: catalogue.offerOf(shop) }),
    }));
  return screen('HeaderList', nomeCategoria ?? categories[codigoCategoria] ?? 'Lojas', {
    listProps: { items, emptyText: 'Ainda não há lojas nesta categoria.' },
  });
}

function shopOf(codigoOferta: unknown) {
  const shop = shops.find((each) => catalogue.offerOf(each) === Number(codigoOferta));
  if (!shop) throw refuse(404, 'Esta oferta terminou.');
  return shop;
}

/** Stands in for the page of the shop itself. */
function offer({ params: { codigoOferta } }: JourneyVisit) {
  const shop = shopOf(codigoOferta);
  const sold = products.filter((product) => product.shop === shop && product.sku.endsWith('1'));
  const wares = sold.length
    ? sold.map(({ name, price, image }) => ({ name, price, image }))
    : [{ name: 'Vale-compra', price: 5000 }];
  return screen('HeaderList', shop.name, {
    headerProps: { title: percent(shop), description: 'Compre por aqui, para que a loja saiba que você é cliente do Kovara.' },
    listProps: {
      items: wares.map(({ name, price, ...picture }) => ({
        icon: 'rewards-gift',
        ...picture,
        title: name,
        description: writeReais(price),
        action: goTo('payment', { codigoOferta, produto: name, valor: price }),
      })),
    },
  });
}

const backOf = ({ codigoOferta, valor }: JourneyVisit['params']) => Math.round((valor * shopOf(codigoOferta).cashback) / 100);

const payment = ({ params }: JourneyVisit) =>
  paying.paymentScreen(
    params.valor,
    { Loja: shopOf(params.codigoOferta).name, Produto: params.produto, 'Volta para você': writeReais(backOf(params)) },
    params,
    'O cashback é pago quando a loja confirma a compra, e perdido se ela for desfeita.',
  );

const CONFIRMED_AFTER_MS = 60_000;

function pay(visit: JourneyVisit) {
  const { params, bank, customer } = visit;
  const account = paying.payingAccount(visit);
  const { name: shop } = shopOf(params.codigoOferta);
  bank.move({ from: account, amount: params.valor, description: 'Compra', counterpart: shop });
  const confirmed = new Date(bank.clock.now().getTime() + CONFIRMED_AFTER_MS);
  const cashback: Cashback = { shop, amount: backOf(params), date: confirmed, isPending: true };
  cashbackOf(customer, bank).unshift(cashback);
  bank.clock.at(confirmed, () => {
    cashback.isPending = false;
    bank.move({ to: account, amount: cashback.amount, description: 'Cashback', counterpart: shop });
  });
  return done('Compra feita', {
    amount: writeReais(params.valor),
    lines: described.linesOf({ Loja: shop, 'A receber': writeReais(cashback.amount) }),
  });
}

export const journeys: SandboxJourney[] = [
  {
    partnerName: 'beneficios',
    serviceName: 'extrato-cashback',
    start: statement,
    screens: { oferta: offer, 'react-lojas-por-categoria': shopsOfCategory, payment },
    orders: { pay },
  },
];
