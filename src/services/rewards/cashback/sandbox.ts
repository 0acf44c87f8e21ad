import { DateUtil } from '@/core/date';
import {
  ANY,
  answer,
  answerAnyone,
  buyFromPartner,
  cashbackFor,
  cashbackOf,
  catalogue,
  described,
  type JourneyVisit,
  paying,
  reais,
  refuse,
  type SandboxJourney,
  sumOf,
  writeMoney,
} from '@/sandbox';
import { GravarErroCanal } from '../shared/systems';
import { LancamentosFuturosCashback, SaldoAtualCashback } from './operations';

const { categories, products, shops } = catalogue;
const { done, goTo, screen } = described;

const monthOf = (date: Date) => date.getFullYear() * 12 + date.getMonth() + 1;

export const answers = [
  answer(
    SaldoAtualCashback,
    ({ customer, body: { mesInicio, anoInicio, mesFim, anoFim } }) => {
      const isWithin = (month: number) => month >= anoInicio * 12 + mesInicio && month <= anoFim * 12 + mesFim;
      const received = cashbackOf(customer).received.filter(({ date }) => isWithin(monthOf(date)));
      return { valorTotalCashback: reais(sumOf(received)) };
    },
    { fields: { mesInicio: ANY, anoInicio: ANY, mesFim: ANY, anoFim: ANY, numeroPagina: 1 } },
  ),
  answer(LancamentosFuturosCashback, ({ customer }) => {
    const { pending } = cashbackOf(customer);
    return { saldo: reais(sumOf(pending)), quantidadeOcorrenciaListaLancamento: pending.length };
  }),
  answerAnyone(GravarErroCanal, () => undefined, {
    fields: { endPoint: ANY, dadosRequest: ANY, errorCode: '', errorMessage: ANY },
  }),
];

function statement({ customer }: JourneyVisit) {
  const { pending, received } = cashbackOf(customer);
  const rowOf =
    (state: string) =>
    ({ counterpart, amount, date }: (typeof received)[number] | (typeof pending)[number]) => ({
      icon: 'fin-kov-store',
      title: counterpart,
      value: writeMoney(amount),
      description: `${state} ${DateUtil.format(date)}`,
    });
  const items = [...pending.map(rowOf('Previsto para')), ...received.map(rowOf('Recebido em'))];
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

function waresOf(shop: catalogue.Shop): { name: string; price: number; image?: string }[] {
  const sold = products.filter((product) => product.shop === shop && product.sku.endsWith('1'));
  return sold.length ? sold : [{ name: 'Vale-compra', price: 5000 }];
}

/** Stands in for the page of the shop itself. */
function offer({ params: { codigoOferta } }: JourneyVisit) {
  const shop = shopOf(codigoOferta);
  return screen('HeaderList', shop.name, {
    headerProps: { title: percent(shop), description: 'Compre por aqui, para que a loja saiba que você é cliente do Kovara.' },
    listProps: {
      items: waresOf(shop).map(({ name, price, image }) => ({
        icon: 'rewards-gift',
        image,
        title: name,
        description: writeMoney(price),
        action: goTo('payment', { codigoOferta, produto: name }),
      })),
    },
  });
}

function chosen({ codigoOferta, produto }: JourneyVisit['params']) {
  const shop = shopOf(codigoOferta);
  const ware = waresOf(shop).find(({ name }) => name === produto);
  if (!ware) throw refuse(404, 'A loja não vende mais este produto.');
  return { shop, amount: ware.price, back: writeMoney(cashbackFor(ware.price, shop)) };
}

function payment({ params }: JourneyVisit) {
  const { shop, amount, back } = chosen(params);
  const facts = { Loja: shop.name, Produto: params.produto, 'Volta para você': back };
  const terms = 'O cashback é pago quando a loja confirma a compra, e perdido se ela for desfeita.';
  return paying.paymentScreen(amount, facts, params, terms, { payee: shop.name });
}

const CONFIRMED_AFTER_MS = 60_000;

function pay(visit: JourneyVisit) {
  const { params, bank } = visit;
  const { shop, amount, back } = chosen(params);
  const confirmed = new Date(bank.clock.now().getTime() + CONFIRMED_AFTER_MS);
  buyFromPartner(bank, { from: paying.payingAccount(visit), amount, shop, confirmed });
  return done('Compra feita', {
    amount: writeMoney(amount),
    lines: described.linesOf({ Loja: shop.name, 'A receber': back }),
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
