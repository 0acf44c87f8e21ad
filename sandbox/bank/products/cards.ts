import { FIRST_CARD_ENDING } from '../../samples';
import { accountInUse, askingUser, noteDone, type Ordered, refundedAccountOf } from '../asking';
import type { Clock } from '../clock';
import type { Customer, User } from '../customers';
import { type Account, checkAmount } from '../ledger';
import { sumOf, type WholeCents } from '../money';
import { move } from '../paying';
import { refuse } from '../requests/refuse';
import { checkPurchase } from '../signatures';

/** An amount in cents on the invoice with this due date. */
export interface InvoiceShare {
  due: Date;
  amount: number;
}

/** All amounts are in cents. */
export interface Purchase {
  id: number;
  date: Date;
  /** The total amount, even if it's paid in instalments. */
  amount: WholeCents;
  instalments: number;
  /** The name of the shop. */
  description: string;
  /** One of the monthly payments for something that has no end or total price, such as an annuity. */
  isMonthly?: boolean;
  /** An id from the feature that made the purchase, such as the id of a Pix. */
  reference?: string;
  /** The virtual card, bracelet or additional card that was used. Ask `paidWith` for it, which also knows the main card. */
  plastic?: Plastic;
  /** What the card's `points` were at that time. */
  points?: number;
  /** The original price of a purchase abroad: the currency's ISO 4217 number, and the amount in hundredths. */
  foreign?: { currency: number; amount: number };
  /**
   * When the customer chose to pay the remaining instalments early. They were moved to the invoice that was open at that time.
   */
  anticipatedOn?: Date;
  /** `excused` was paid late for it, but costs no interest. `isRefused` is the result, which the customer learns after the analysis. */
  contestation?: { protocol: string; date: Date; excused?: InvoiceShare; isRefused?: boolean };
  /** The part of it that pays for earlier purchases. Only the rest is new spending. */
  repays?: WholeCents;
  /** The interest that all instalments together contain. If it `repays` something, that's the rest of the amount. */
  interest?: WholeCents;
  /** The part of the interest that the customer has got back, because of paying early or of a dispute. */
  interestBack?: WholeCents;
  /** For a refund: the description of what was bought. */
  refundOf?: string;
  /** For a refund of a purchase's instalments, or of the last ones: the purchase. Both are then on the same invoices. */
  cancels?: Purchase;
  /** For a refund of what is already on an invoice: it doesn't wait for the purchase's last instalments. */
  isOfDue?: boolean;
}

/** The yearly fee for a card, in monthly parts. All amounts are in cents. */
export interface Annuity {
  monthly: number;
  /** Nothing is charged with an invoice whose purchases reach this amount. */
  waivedFrom?: number;
}

/** Only cards with an annuity have one for additional cards. */
export const annuityOfAdditional = ({ annuity }: Card): Annuity | undefined => annuity && { monthly: 990 };

export interface InvoicePayment {
  date: Date;
  amount: WholeCents;
  /** The due date of the invoice that was paid. */
  due: Date;
  /** The customer hasn't paid this part yet. It has become this new purchase in instalments. */
  plan?: Purchase;
}

/** Money that the bank gives back. It makes an invoice lower, but isn't a payment. */
export interface InvoiceCredit extends InvoicePayment {
  description: string;
  /** For a refund: the description of what was bought. */
  refundOf?: string;
}

/** Anything that can be used to pay: the main card, or a virtual card, bracelet or additional card that belongs to it. */
export interface Plastic {
  kind: 'main' | 'virtual' | 'bracelet' | 'additional';
  /** All sixteen digits. */
  number: string;
  /** The last four digits. */
  ending: string;
  /** The three-digit security code. */
  code: string;
  isBlocked: boolean;
  /** The bank has blocked it because somebody else may use it. Only a new card helps. */
  isCompromised: boolean;
  worksAbroad: boolean;
  isContactless: boolean;
  /** The card has been delivered, but the customer hasn't activated it yet. */
  awaitsRelease: boolean;
  /** Undefined if the card is free. */
  annuity?: Annuity;
  /** The holder of an additional card, and the part of the limit that they may use. */
  bearer?: { name: string; cpf: string; limit: number };
  /** The customer's settings for a virtual card. A limit of 0 means that there is none. */
  terms?: { nickname: string; limit: number; purchaseLimit: number; purchases: number; expires: Date; recurs: boolean };
}

/** Whether and how invoices are debited from the account on their due day. */
export interface AutomaticDebit {
  isDebitedAutomatically: boolean;
  /** What else the customer has been asked: whether the overdraft may pay, and whether the bank tries again after the due day. */
  debits?: { usesOverdraft: boolean; paysOverdue: boolean };
  /** The account that the customer was using when they allowed it. By default, the first one. */
  debited?: Account;
}

export interface Card extends Plastic, AutomaticDebit, Ordered {
  /** The number of the card account. */
  id: string;
  owner: Customer;
  /** The person whose name is on the card. */
  holder: User;
  /** "Kovara Ouro" */
  name: string;
  brand: 'ELO' | 'VISA' | 'MASTERCARD' | 'AMEX';
  /** A digital card without a physical one. */
  isDigital?: boolean;
  /** 0 for a debit card. */
  limit: number;
  /** The limit granted by the bank, if the customer has chosen a lower one. */
  granted?: number;
  /** The day of the month on which invoices are due, from 1 to 28. */
  dueDay: number;
  /** Earlier due days, oldest first. Each is valid up to and including the invoice that was open when the customer changed it. */
  formerDueDays: { day: number; lastDue: Date; changed: Date }[];
  /** Still holds for the invoices that had closed before the change. Set by `setAutomaticDebit`. */
  formerDebit?: AutomaticDebit & { changed: Date };
  /** The share of all purchases that comes back with the next invoice, in per cent. Such a card brings no points. */
  moneyBack?: number;
  /** How many points every R$ 5,00 bring. One by default. */
  points?: number;
  /** It comes with insurance for journeys that it pays for. */
  insuresTravels?: true;
  /** 1: only in the app, 2: on paper, 6: by e-mail. */
  invoiceDelivery: 1 | 2 | 6;
  /** Virtual cards, bracelets and additional cards. */
  extras: Plastic[];
  /** The main card as it was before it got another number, oldest first. `plasticAt` finds the one of a certain time. */
  formerPlastics: (Plastic & { until: Date })[];
  /** Oldest first. */
  purchases: Purchase[];
  payments: InvoicePayment[];
  credits: InvoiceCredit[];
  /** The limit minus all unpaid purchases. */
  readonly available: number;
}

export const nameOfCard = ({ name, ending }: Card) => `${name} final ${ending}`;

/** The used part of the limit. What the customer has paid in advance, or got back, isn't a negative use. */
export const usedOf = ({ limit, available }: Card) => Math.max(0, limit - available);

/** The cards that can be used for a credit purchase. */
export const creditCardsOf = ({ cards }: { cards: Card[] }) =>
  cards.filter(({ limit, isBlocked, awaitsRelease }) => limit > 0 && !isBlocked && !awaitsRelease);

let cards = 0;
let plastics = 0;
let purchases = 0;

/** No real card brand uses these. */
const FIRST_DIGITS = '8000';

export function newPlastic(kind: Plastic['kind'], lastDigits?: string): Plastic {
  const place = ++plastics;
  const ending = lastDigits ?? String(1000 + (((place - 1) * 3571) % 9000));
  const number = `${FIRST_DIGITS}${String(place).padStart(8, '0')}${ending}`;
  return {
    kind,
    number,
    ending,
    code: '123',
    isBlocked: false,
    isCompromised: false,
    worksAbroad: false,
    isContactless: true,
    awaitsRelease: false,
  };
}

/** Gives the card a new number. Whatever happened before stays with the old one: a fraud with that doesn't endanger the new one. */
export function renumber({ now }: Clock, card: Card, plastic = newPlastic('main')): void {
  const { kind, number, ending, code, isBlocked, isCompromised, worksAbroad, isContactless, awaitsRelease } = card;
  const states = { isBlocked, isCompromised, worksAbroad, isContactless, awaitsRelease };
  card.formerPlastics.push({ kind, number, ending, code, ...states, until: now() });
  Object.assign(card, plastic);
}

/** The main card with the number that it had at that time. */
export const plasticAt = (card: Card, date: Date): Plastic => card.formerPlastics.find(({ until }) => date < until) ?? card;

export const paidWith = (card: Card, { plastic, date }: Pick<Purchase, 'plastic' | 'date'>): Plastic =>
  plastic ?? plasticAt(card, date);

/** Only the customer's first card gets the digits that all first cards have. */
export function issueCard(terms: Pick<Card, 'owner' | 'name' | 'limit'> & Partial<Omit<Card, 'available'>>): Card {
  const { ending = terms.owner.cards.length === 0 ? FIRST_CARD_ENDING : undefined } = terms;
  const card: Card = {
    id: String(60_000 + ++cards),
    holder: askingUser(terms.owner) ?? terms.owner.users[0],
    orderedIn: accountInUse(terms.owner),
    ...newPlastic('main', ending),
    brand: 'VISA',
    // Statements abroad close with the month, whose purchases are listed below them.
    dueDay: terms.owner.mode === 'AAI' ? 8 : 10,
    formerDueDays: [],
    // The app for customers abroad can't pay invoices.
    isDebitedAutomatically: terms.owner.mode === 'AAI',
    invoiceDelivery: 1,
    extras: [],
    formerPlastics: [],
    purchases: [],
    payments: [],
    credits: [],
    ...terms,
    get available() {
      return this.limit - sumOf(this.purchases) + sumOf(this.payments) + sumOf(this.credits);
    },
  };
  terms.owner.cards.push(card);
  return card;
}

const isOfThisBank = (number: string) => number.startsWith(FIRST_DIGITS);
const plasticWith = ({ cards }: Customer, number: string) =>
  cards
    .flatMap((card) => [card, ...card.extras].map((plastic) => ({ card, plastic })))
    .find(({ plastic }) => plastic.number === number);

/** For numbers that a customer types where cards of all banks are accepted. Undefined if it's another bank's card. */
export function findOwnPlastic(customer: Customer, number: string): { card: Card; plastic: Plastic } | undefined {
  if (!isOfThisBank(number)) return undefined;
  const found = plasticWith(customer, number);
  if (!found) throw refuse(422, 'Este cartão do Kovara não está no seu nome');
  return found;
}

/** Without what the customer has disputed. */
export const boughtWith = (card: Card, plastic: Plastic) =>
  card.purchases.filter((purchase) => purchase.plastic === plastic && !purchase.contestation);
export const spentWith = (card: Card, plastic: Plastic) => sumOf(boughtWith(card, plastic));

/** The customer has allowed a virtual card only so many purchases, and it has made them all. */
export function isUsedUp(card: Card, plastic: Plastic): boolean {
  const { purchases = 0 } = plastic.terms ?? {};
  return purchases > 0 && boughtWith(card, plastic).filter(({ amount }) => amount > 0).length >= purchases;
}

/** What appears on the card's invoices from now on. */
export function addPurchase(clock: Clock, card: Card, bought: Omit<Purchase, 'id' | 'date'>): Purchase {
  // The main card may get another number later.
  const plastic = bought.plastic === card ? undefined : bought.plastic;
  const purchase = { points: card.points, ...bought, plastic, id: ++purchases, date: clock.now() };
  card.purchases.push(purchase);
  return purchase;
}

export type Levy = { card: Card; instalments?: number } & Pick<Purchase, 'amount' | 'description' | 'isMonthly' | 'repays'>;

/**
 * Adds a charge by the bank, such as a fee or interest. Unlike a purchase, it's also possible on a blocked card or above the
 * limit.
 */
export function levy(clock: Clock, { card, instalments = 1, ...asked }: Levy): Purchase {
  // Whoever divides an invoice into instalments borrows its amount.
  const { amount, description: title, repays } = asked;
  const order = { title, receiver: card.name, amount, instalments, isForToday: true };
  if (repays) noteDone(checkPurchase(card, order, clock.now()));
  return addPurchase(clock, card, { ...asked, instalments, reference: card.id });
}

export const interestIn = ({ amount, repays, interest = repays ? amount - repays : 0 }: Purchase) => interest;

export interface Reversal {
  card: Card;
  purchase: Purchase;
  amount: WholeCents;
  /** How many of the purchase's last instalments are refunded. All of them by default. */
  instalments?: number;
  /** Part of the first instalments is refunded instead, which are already on an invoice. */
  isOfDue?: boolean;
}

/** The seller has given back all or part of it. */
export const isRefunded = ({ purchases }: Card, { reference }: Purchase): boolean =>
  reference !== undefined && purchases.some((each) => each.refundOf !== undefined && each.reference === reference);

/** Refunds all or part of a purchase. The limit is available again immediately. */
export function reverse(clock: Clock, { card, purchase, amount, isOfDue, ...reversal }: Reversal): void {
  checkAmount(amount);
  const { reference, description: refundOf, points } = purchase;
  const plastic = paidWith(card, purchase);
  const words = { description: `Estorno ${refundOf}`, reference, refundOf, plastic, points };
  const { instalments = isOfDue ? 1 : purchase.instalments } = reversal;
  const on = card.limit > 0 ? { instalments, cancels: purchase, isOfDue } : { instalments: 1 };
  addPurchase(clock, card, { amount: -amount, ...on, ...words });
  payOut(clock, card);
}

/** Gets back what the card no longer owes. */
export const refundedAccountOfCard = ({ owner, isDebitedAutomatically, debited, orderedIn }: Card) =>
  refundedAccountOf(owner, { account: isDebitedAutomatically ? debited : undefined, orderedIn });

/** A card that no longer buys on credit has no invoices, so what it gets back, or has too much, goes to the account. */
export function payOut(clock: Clock, card: Card): void {
  const to = refundedAccountOfCard(card);
  const amount = card.available;
  if (card.limit > 0 || amount <= 0 || !to) return;
  const date = clock.now();
  levy(clock, { card, amount, description: 'Saldo devolvido na conta' });
  move(clock, { to, amount, date, description: 'Estorno de compra', counterpart: card.name, meaning: 'refund' });
}
