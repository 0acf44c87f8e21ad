import { shift } from '@/core/date/shift';
import type { Clock } from '../clock';
import { type Account, checkAmount, move } from '../ledger';
import { Refusal, refuse } from '../requests/refuse';
import { type Card, levy, type Purchase, sumOf } from './cards';

// Invoices aren't kept: they follow from a card's purchases, its payments and the day.

/** All amounts are whole cents. */
export interface Invoice {
  card: Card;
  /** What is bought from this moment on stands on the next one. */
  closes: Date;
  due: Date;
  /** One instalment of each purchase, counted from one. */
  items: { purchase: Purchase; number: number; amount: number }[];
  /** What the invoice before it has left unpaid. */
  broughtIn: number;
  /** What it has left unpaid itself. That is in the next one's total, and no more in its own. */
  carriedOn: number;
  total: number;
  paid: number;
  minimum: number;
  state: 'FUTURA' | 'ABERTA' | 'FECHADA' | 'VENCIDA' | 'PGTO ABAIXO MIN' | 'PGTO PARCIAL' | 'PAGA';
}

const DAYS_TO_PAY = 7;
const minimumOf = (total: number) => Math.ceil((total * 15) / 100);

// Months are counted from the year 0, so that they can be added and compared.
const monthOf = (date: Date) => date.getFullYear() * 12 + date.getMonth();
const dayIn = (month: number, day: number) => new Date(Math.floor(month / 12), month % 12, day);

const dueDayIn = (card: Card, month: number) =>
  card.formerDueDays.find(({ lastDue }) => month <= monthOf(lastDue))?.day ?? card.dueDay;

/** The open invoice, and all before it, keep their day. */
export function moveDueDay(card: Card, day: number, now: Date): void {
  const open = firstMonth(card, now);
  card.formerDueDays.push({ day: card.dueDay, lastDue: dayIn(open, dueDayIn(card, open)), changed: now });
  card.dueDay = day;
}

/** The month in which what is bought at that moment begins to be due. */
function firstMonth(card: Card, moment: Date): number {
  let month = monthOf(moment);
  while (dayIn(month, dueDayIn(card, month) - DAYS_TO_PAY) <= moment) month += 1;
  return month;
}

/** The open invoice and all that have something on them, the earliest first. A card for debit only has none. */
export function invoicesOf(card: Card, now: Date): Invoice[] {
  if (!card.limit) return [];
  const open = firstMonth(card, now);
  const months = new Map<number, Invoice['items']>([[open, []]]);
  for (const purchase of card.purchases) {
    const { amount, instalments, date, anticipatedOn } = purchase;
    const each = Math.floor(amount / instalments);
    for (let passed = 0; passed < instalments; passed += 1) {
      const month = Math.min(firstMonth(card, date) + passed, anticipatedOn ? firstMonth(card, anticipatedOn) : Infinity);
      // The first instalment takes the cents that can't be shared.
      const item = { purchase, number: passed + 1, amount: passed ? each : amount - each * (instalments - 1) };
      months.set(month, [...(months.get(month) ?? []), item]);
    }
  }
  const invoices: Invoice[] = [];
  const last = Math.max(...months.keys());
  let broughtIn = 0;
  for (let month = Math.min(...months.keys()); month <= last; month += 1) {
    if (!months.has(month) && !broughtIn) continue;
    const items = months.get(month) ?? [];
    const paid = sumOf(card.payments.filter(({ due }) => monthOf(due) === month));
    const owed = broughtIn + sumOf(items);
    // An invoice can be paid until the next one closes, and that one then asks for the rest.
    const carriedOn = month + 1 < open ? Math.max(0, owed - paid) : 0;
    const total = owed - carriedOn;
    const day = dueDayIn(card, month);
    const isLate = now >= dayIn(month, day + 1);
    const state = month > open ? 'FUTURA' : month === open ? 'ABERTA' : closedState(total, paid, isLate);
    const dates = { closes: dayIn(month, day - DAYS_TO_PAY), due: dayIn(month, day) };
    invoices.push({ card, ...dates, items, broughtIn, carriedOn, total, paid, minimum: minimumOf(total), state });
    broughtIn = carriedOn;
  }
  return invoices;
}

function closedState(total: number, paid: number, isLate: boolean): Invoice['state'] {
  if (paid >= total) return 'PAGA';
  if (paid > 0) return paid < minimumOf(total) ? 'PGTO ABAIXO MIN' : 'PGTO PARCIAL';
  return isLate ? 'VENCIDA' : 'FECHADA';
}

export interface Paying {
  card: Card;
  /** Tells the invoice. */
  due: Date;
  /** Without it the invoice is paid by slip, at another bank. */
  from?: Account;
  /** All that is left of it, when absent. */
  amount?: number;
}

/** Takes the money and frees the limit, or refuses and changes nothing. */
export function payInvoice(clock: Clock, paying: Paying): void {
  const amount = settleInvoice(clock, paying);
  const { owner } = paying.card;
  if (owner.mode === 'PF') owner.points += Math.floor(amount / CENTS_FOR_A_POINT);
}

/** Without the points that it brings: the sample customers have those of their past already. Gives what was paid. */
export function settleInvoice(clock: Clock, { card, due, from, amount: wanted }: Paying): number {
  const date = clock.now();
  const invoice = invoicesOf(card, date).find((each) => monthOf(each.due) === monthOf(due));
  const left = invoice ? invoice.total - invoice.paid : 0;
  if (!invoice || left === 0) throw refuse(422, 'Não há o que pagar nesta fatura');
  const amount = wanted ?? left;
  checkAmount(amount);
  if (amount > left) throw refuse(422, 'Valor acima do saldo da fatura');
  if (from) move({ from, amount, date, description: 'Fatura do cartão', counterpart: card.name, reference: card.id });
  card.payments.push({ date, amount, due: invoice.due });
  return amount;
}

const CENTS_FOR_A_POINT = 500;

/** Per cent a month, on what is owed after the due day. */
export const REVOLVING_RATE = 11.9;
/** Per cent, once, where not even the minimum came in time. */
const FINE = 2;

/** On the open invoice's last day, what the one before it has cost by being late goes onto it. */
function chargeLateness(clock: Clock, card: Card) {
  const now = clock.now();
  const invoices = invoicesOf(card, now);
  const open = invoices.findIndex(({ state }) => state === 'ABERTA');
  if (open < 1 || invoices[open].closes > shift(now, 1, 'd')) return;
  const { due, total, minimum } = invoices[open - 1];
  const paidBefore = (day: Date) => sumOf(card.payments.filter((each) => monthOf(each.due) === monthOf(due) && each.date < day));
  const firstLateDay = shift(due, 1, 'd');
  let cost = paidBefore(firstLateDay) < minimum ? (total - paidBefore(firstLateDay)) * FINE : 0;
  for (let day = firstLateDay; day <= now; day = shift(day, 1, 'd')) {
    cost += (Math.max(0, total - paidBefore(day)) * REVOLVING_RATE) / 30;
  }
  const amount = Math.round(cost / 100);
  if (amount > 0) levy(clock, { card, amount, description: 'Encargos da fatura anterior' });
}

/** An invoice without money for it stays open. */
function debitAutomatically(clock: Clock, card: Card) {
  const now = clock.now();
  const [from] = card.owner.accounts;
  const due = invoicesOf(card, now).find((each) => each.due.toDateString() === now.toDateString())?.due;
  try {
    if (due && from) payInvoice(clock, { card, due, from });
  } catch (problem) {
    if (!(problem instanceof Refusal)) throw problem;
  }
}

/** The bank's round of all cards, every morning from now on. */
export function keepInvoices(clock: Clock, cards: () => Card[], after: Date): void {
  const morning = new Date(after.getFullYear(), after.getMonth(), after.getDate() + 1, 7);
  clock.at(morning, () => {
    for (const card of cards()) {
      if (card.isDebitedAutomatically) debitAutomatically(clock, card);
      chargeLateness(clock, card);
    }
    keepInvoices(clock, cards, morning);
  });
}
