import type { Clock } from '../clock';
import type { Customer, User } from '../customers';
import { checkAmount } from '../ledger';
import { refuse } from '../requests/refuse';

/** All amounts are whole cents. */
export interface Purchase {
  id: number;
  date: Date;
  /** The whole of it, however many instalments there are. */
  amount: number;
  instalments: number;
  /** Where it was bought. */
  description: string;
  /** The feature's own name for it: the identifier of a Pix. */
  reference?: string;
  /** What it was paid with, where that wasn't the card itself. */
  plastic?: Plastic;
  /** Its price abroad: the currency by ISO 4217, and hundredths of it. */
  foreign?: { currency: number; amount: number };
  /** The instalments that were still to come stand on the invoice that was open then. */
  anticipatedOn?: Date;
  contestation?: { protocol: string; date: Date };
}

export interface InvoicePayment {
  date: Date;
  amount: number;
  /** Of the invoice that it pays. */
  due: Date;
  /** Of a credit that the bank has given. */
  description?: string;
}

/** What pays: a card itself, or a virtual card, a bracelet or an additional card on its account. */
export interface Plastic {
  kind: 'main' | 'virtual' | 'bracelet' | 'additional';
  /** Sixteen digits. */
  number: string;
  /** The last four of them. */
  ending: string;
  /** The three digits on its back. */
  code: string;
  isBlocked: boolean;
  worksAbroad: boolean;
  isContactless: boolean;
  /** It has come, and its holder has yet to release it. */
  awaitsRelease: boolean;
  /** Who carries an additional card, and how much of the account's limit they may use. */
  bearer?: { name: string; cpf: string; limit: number };
  /** What its holder has set for a virtual card. A bound of zero is none. */
  terms?: { nickname: string; limit: number; purchaseLimit: number; purchases: number; expires: Date; recurs: boolean };
}

export interface Card extends Plastic {
  /** The number of its card account. */
  id: string;
  owner: Customer;
  /** Whose name is on it. */
  holder: User;
  /** "Kovara Ouro" */
  name: string;
  brand: 'ELO' | 'VISA' | 'MASTERCARD' | 'AMEX';
  /** It exists on the phone only. */
  isDigital?: boolean;
  /** Of a card for debit only it is 0. */
  limit: number;
  /** The bank's limit, where the customer has chosen one of their own. */
  granted?: number;
  /** The day of the month on which its invoices are due: 28 at most. */
  dueDay: number;
  /** The days that held before, the earliest first. Each holds up to the invoice that was open when it was changed. */
  formerDueDays: { day: number; lastDue: Date; changed: Date }[];
  isDebitedAutomatically: boolean;
  /** 1: in the application only, 2: printed, 6: by e-mail. */
  invoiceDelivery: 1 | 2 | 6;
  /** The other things that pay on its account. */
  extras: Plastic[];
  /** From the oldest to the newest. */
  purchases: Purchase[];
  payments: InvoicePayment[];
  /** What the purchases that aren't paid yet have left of the limit. */
  readonly available: number;
}

export const sumOf = (list: { amount: number }[]) => list.reduce((sum, { amount }) => sum + amount, 0);

/** What a purchase can be paid with on credit. */
export const creditCardsOf = ({ cards }: { cards: Card[] }) => cards.filter(({ limit, isBlocked }) => limit > 0 && !isBlocked);

let cards = 0;
let plastics = 0;
let purchases = 0;

/** No brand has numbers that begin like these. */
export function newPlastic(kind: Plastic['kind'], ending = String(1000 + ((plastics * 3571) % 9000))): Plastic {
  const number = `8000${String(++plastics).padStart(8, '0')}${ending}`;
  return { kind, number, ending, code: '123', isBlocked: false, worksAbroad: false, isContactless: true, awaitsRelease: false };
}

export function issueCard(terms: Pick<Card, 'owner' | 'name' | 'ending' | 'limit'> & Partial<Omit<Card, 'available'>>): Card {
  const card: Card = {
    id: String(60_000 + ++cards),
    holder: terms.owner.users[0],
    ...newPlastic('main', terms.ending),
    brand: 'VISA',
    dueDay: 10,
    formerDueDays: [],
    isDebitedAutomatically: false,
    invoiceDelivery: 1,
    extras: [],
    purchases: [],
    payments: [],
    ...terms,
    get available() {
      return this.limit - sumOf(this.purchases) + sumOf(this.payments);
    },
  };
  terms.owner.cards.push(card);
  return card;
}

const boughtWith = (card: Card, plastic: Plastic) => card.purchases.filter((purchase) => purchase.plastic === plastic);
export const spentWith = (card: Card, plastic: Plastic) => sumOf(boughtWith(card, plastic));

function checkPlastic(card: Card, plastic: Plastic, amount: number) {
  if (!card.extras.includes(plastic)) throw refuse(422, 'Este cartão foi excluído');
  if (plastic.isBlocked) throw refuse(422, 'Este cartão está bloqueado');
  if (plastic.awaitsRelease) throw refuse(422, 'Este cartão ainda não foi liberado');
  if (plastic.bearer && spentWith(card, plastic) + amount > plastic.bearer.limit) {
    throw refuse(422, 'Limite insuficiente no cartão adicional');
  }
  if (!plastic.terms) return;
  const { limit, purchaseLimit, purchases } = plastic.terms;
  const isTooMuch = spentWith(card, plastic) + amount > limit || (purchaseLimit > 0 && amount > purchaseLimit);
  if (isTooMuch) throw refuse(422, 'Limite insuficiente no cartão virtual');
  if (purchases > 0 && boughtWith(card, plastic).length >= purchases)
    throw refuse(422, 'Este cartão já fez todas as suas compras');
}

export type Charge = { card: Card; instalments?: number } & Pick<
  Purchase,
  'amount' | 'description' | 'reference' | 'plastic' | 'foreign'
>;

/** Puts a purchase on the card, or refuses and changes nothing. */
export function charge(clock: Clock, { card, instalments = 1, ...bought }: Charge): Purchase {
  checkAmount(bought.amount);
  if (card.isBlocked) throw refuse(422, 'Este cartão está bloqueado');
  if (card.awaitsRelease) throw refuse(422, 'Este cartão ainda não foi liberado');
  if (bought.plastic && bought.plastic !== card) checkPlastic(card, bought.plastic, bought.amount);
  if (card.available < bought.amount) throw refuse(422, 'Limite insuficiente no cartão');
  const purchase = { ...bought, instalments, id: ++purchases, date: clock.now() };
  card.purchases.push(purchase);
  return purchase;
}

export type Levy = Pick<Charge, 'card' | 'amount' | 'description' | 'instalments'>;

/** What the bank itself asks for, such as a fare or interest. It goes onto a blocked card too, and beyond the limit. */
export function levy(clock: Clock, { card, instalments = 1, ...asked }: Levy): void {
  card.purchases.push({ ...asked, instalments, id: ++purchases, date: clock.now(), reference: card.id });
}

export interface Reversal {
  card: Card;
  purchase: Purchase;
  amount: number;
}

/** A seller gives back a purchase or a part of it: the limit is free at once, and the invoices get it in as many instalments. */
export function reverse(clock: Clock, { card, purchase, amount }: Reversal): void {
  checkAmount(amount);
  const { instalments, reference } = purchase;
  const description = `Estorno ${purchase.description}`;
  card.purchases.push({ id: ++purchases, date: clock.now(), amount: -amount, instalments, description, reference });
}
