// The journeys in which partners sell gift cards.
import { DateUtil } from '@/core/date';
import {
  type Customer,
  catalogue,
  described,
  type JourneyVisit,
  paying,
  refuse,
  type SandboxJourney,
  writeMoney,
} from '@/sandbox';

const { giftCards, pictureAt } = catalogue;
const { done, goTo, linesOf, screen } = described;

const TITLE = 'Cartões-presente';
const VALID_DAYS = 365;

const rowOf = (card: catalogue.GiftCard) => ({
  image: pictureAt('marcas', card.id),
  title: card.name,
  description: `De ${writeMoney(card.amounts[0])} a ${writeMoney(card.amounts[card.amounts.length - 1])}`,
  badge: card.tag && { value: card.tag },
  action: goTo('brand', { textoIdentificadorMarca: card.id }),
});

interface Bought {
  card: catalogue.GiftCard;
  amount: number;
  code: string;
  date: Date;
}

/** Newest first. */
const boughtBy = (customer: Customer) => customer.records('gift cards', (): Bought[] => []);

function showcase({ customer }: JourneyVisit) {
  const own = {
    title: 'Meus cartões-presente',
    description: 'Veja os códigos de novo',
    icon: 'rewards-gift',
    action: goTo('own'),
  };
  const items = [...(boughtBy(customer).length > 0 ? [own] : []), ...giftCards.map(rowOf)];
  return screen('HeaderList', TITLE, { headerProps: { title: 'Para quem é o presente?' }, listProps: { items } });
}

function ownCards({ customer }: JourneyVisit) {
  const items = boughtBy(customer).map(({ card, amount, code, date }) => ({
    image: pictureAt('marcas', card.id),
    title: card.name,
    value: writeMoney(amount),
    description: `Código ${code}, vale até ${DateUtil.format(DateUtil.addDays(date, VALID_DAYS))}`,
  }));
  return screen('HeaderList', 'Meus cartões-presente', { listProps: { items } });
}

function cardOf({ textoIdentificadorMarca }: JourneyVisit['params']) {
  const card = giftCards.find(({ id }) => id === textoIdentificadorMarca);
  if (!card) throw refuse(404, 'Este cartão-presente não está mais à venda.');
  return card;
}

function brand({ params }: JourneyVisit) {
  const card = cardOf(params);
  const tiles = card.amounts.map((valor) => ({
    title: writeMoney(valor),
    icon: 'rewards-gift',
    action: goTo('payment', { textoIdentificadorMarca: card.id, valor }),
  }));
  return screen('GridList', card.name, { gridProps: { title: 'Qual é o valor?', items: tiles } });
}

/** The product's id consists of the brand and the amount. */
const product = (visit: JourneyVisit) => {
  const { textoIdentificadorMarca, textoIdentificadorProduto = '' } = visit.params;
  const valor = Number(textoIdentificadorProduto.split('-')[1]);
  return payment(Object.assign(visit, { params: { textoIdentificadorMarca, valor } }));
};

function payment({ params }: JourneyVisit) {
  const card = cardOf(params);
  if (!card.amounts.includes(params.valor)) throw refuse(422, 'Escolha outro valor.');
  const terms = 'O código vale por um ano. Depois de mostrado, o cartão não é devolvido.';
  return paying.paymentScreen(params.valor, { Cartão: card.name }, params, terms, { payee: card.name });
}

function pay(visit: JourneyVisit) {
  const card = cardOf(visit.params);
  const { valor } = visit.params;
  if (!card.amounts.includes(valor)) throw refuse(422, 'Escolha outro valor.');
  const from = paying.payingAccount(visit);
  visit.bank.move({ from, amount: valor, description: 'Cartão-presente', counterpart: card.name, isSent: true });
  const date = visit.bank.clock.now();
  const code = `${card.id}-${date.getTime().toString(36).toUpperCase()}`;
  boughtBy(visit.customer).unshift({ card, amount: valor, code, date });
  return done('Cartão comprado', {
    amount: writeMoney(valor),
    lines: linesOf({ Cartão: card.name, Código: code }),
    again: 'Comprar outro',
  });
}

const journey = { start: showcase, orders: { pay } };

export const journeys: SandboxJourney[] = [
  {
    ...journey,
    partnerName: 'superapp',
    serviceName: 'giftcards',
    offer: { title: TITLE, description: 'Jogos, filmes, comida e mais', icon: 'rewards-gift' },
    screens: { brand, payment, own: ownCards, 'product-line-viz': brand },
  },
  {
    ...journey,
    partnerName: 'blackhawk',
    serviceName: 'fluxo-bh',
    screens: { brand, payment, product, own: ownCards, productLine: brand },
  },
];
