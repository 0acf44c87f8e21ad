import { daysBetween } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import { noteDone } from '../asking';
import type { Clock } from '../clock';
import type { Customer } from '../customers';
import { checkAmount, type Move } from '../ledger';
import { sumOf, type WholeCents } from '../money';
import { refusalOf, refuse } from '../requests/refuse';
import { checkPurchase } from '../signatures';
import {
  addPurchase,
  boughtWith,
  type Card,
  creditCardsOf,
  findOwnPlastic,
  isUsedUp,
  nameOfCard,
  type Plastic,
  type Purchase,
  spentWith,
} from './cards';
import { isCardInArrears } from './invoices';

const blocked = () => refuse(422, 'Este cartão está bloqueado', { providencia: 'Desbloqueie-o em “Cartões” e tente de novo.' });

function checkPlastic(card: Card, plastic: Plastic, amount: number, now: Date) {
  if (!card.extras.includes(plastic)) throw refuse(422, 'Este cartão foi excluído');
  if (plastic.isBlocked) throw blocked();
  if (plastic.awaitsRelease) throw refuse(422, 'Este cartão ainda não foi liberado');
  // This part of the limit is available again every month, like the limit itself.
  const recent = boughtWith(card, plastic).filter(({ date }) => date > shift(now, -1, 'M'));
  if (plastic.bearer && sumOf(recent) + amount > plastic.bearer.limit) {
    throw refuse(422, 'Limite insuficiente no cartão adicional');
  }
  if (!plastic.terms) return;
  const { limit, purchaseLimit, expires } = plastic.terms;
  if (daysBetween(expires, now) > 0) throw refuse(422, 'Este cartão venceu');
  const isTooMuch = spentWith(card, plastic) + amount > limit || (purchaseLimit > 0 && amount > purchaseLimit);
  if (isTooMuch) throw refuse(422, 'Limite insuficiente no cartão virtual');
  if (isUsedUp(card, plastic)) throw refuse(422, 'Este cartão já fez todas as suas compras');
}

/** Ask this before the customer signs a purchase. */
export function checkCredit(card: Card, amount: WholeCents, now: Date): void {
  if (isCardInArrears(card, now)) {
    const providencia = `Para voltar a comprar, pague em “Faturas” o que venceu de: ${nameOfCard(card)}.`;
    throw refuse(422, 'Este cartão tem faturas vencidas há mais de um mês', { providencia });
  }
  if (card.available < amount) throw refuse(422, 'Limite insuficiente no cartão');
}

/** What the customer can still buy with the card, as its screens say. */
export const spendableOn = (card: Card, now: Date): number => (isCardInArrears(card, now) ? 0 : card.available);

/** Cards with which the customer can't buy anything at the moment aren't offered, or they would only be refused after the signature. */
export const offeredCards = ({ bank, customer }: { bank: { clock: Clock }; customer: Customer }) =>
  creditCardsOf(customer).filter((card) => !refusalOf(() => checkCredit(card, 0, bank.clock.now())));

export type Charge = { card: Card; instalments?: number; isAgreed?: boolean } & Pick<Move, 'about' | 'conditions'> &
  Pick<Purchase, 'amount' | 'description' | 'reference' | 'plastic' | 'foreign' | 'isMonthly' | 'repays' | 'interest'>;

function checkCard(
  { card, plastic = card, amount, isAgreed }: Pick<Charge, 'card' | 'plastic' | 'amount' | 'isAgreed'>,
  now: Date,
) {
  if (card.isBlocked && !(isAgreed && card.isCompromised)) throw blocked();
  // A virtual card can be used while the physical one is still on its way.
  if (plastic !== card) checkPlastic(card, plastic, amount, now);
  else if (card.awaitsRelease && !isAgreed) throw refuse(422, 'Este cartão ainda não foi liberado');
  checkCredit(card, amount, now);
}

/** Refuses numbers of this bank's cards with which this customer can't buy anything now. */
export function checkNumber(customer: Customer, number: string, now: Date): void {
  const own = findOwnPlastic(customer, number);
  if (own) checkCard({ ...own, amount: 1 }, now);
}

/**
 * Adds a purchase to the card. If it's refused, nothing changes. Monthly payments to which the customer has agreed before
 * (`isAgreed`) go on while the bank replaces the card, and until the new one is released.
 */
export function charge(clock: Clock, { card, instalments = 1, isAgreed, about, conditions, ...bought }: Charge): Purchase {
  checkAmount(bought.amount);
  const now = clock.now();
  checkCard({ card, isAgreed, ...bought }, now);
  const { amount, description: receiver, reference } = bought;
  const order = { title: 'Compra com cartão', receiver, amount, instalments, reference: about ?? reference, conditions };
  if (!isAgreed) noteDone(checkPurchase(card, order, now));
  return addPurchase(clock, card, { ...bought, instalments });
}
