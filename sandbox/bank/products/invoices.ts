import { daysLate, isBankingDay, onBankingDay } from '@/core/date/banking-days';
import { writeDate } from '@/core/date/pattern';
import { shift } from '@/core/date/shift';
import { actAs, asBank, currentAccountOf, ofAllHolders } from '../asking';
import type { Clock } from '../clock';
import type { Customer } from '../customers';
import { type Account, checkAmount } from '../ledger';
import { addUp, sumOf } from '../money';
import { thirteenthOf } from '../past/habits';
import { move } from '../paying';
import { refusalOf, refuseForGood } from '../requests/refuse';
import { type AutomaticDebit, type Card, type InvoiceShare, interestIn, levy, type Purchase } from './cards';
import { partOf } from './interest';

// Invoices aren't stored. They are calculated from a card's purchases, its payments and the current date.

/** All amounts are in cents. */
export interface Invoice {
  card: Card;
  /** It contains the purchases from `opens` until `closes`. */
  opens: Date;
  closes: Date;
  due: Date;
  /** One instalment of each purchase. `number` starts at 1. */
  items: { purchase: Purchase; number: number; amount: number }[];
  /** The unpaid part of the previous invoice. Negative if too much was paid, or if a purchase was refunded afterwards. */
  broughtIn: number;
  /** When the earliest invoice was due whose unpaid part it contains. If there is none, it's the same as `due`. */
  unpaidSince: Date;
  /** What goes to the next invoice instead. An unpaid part is no longer in this one's total. */
  carriedOn: number;
  total: number;
  paid: number;
  /** 0 until the invoice closes. */
  minimum: number;
  state: 'FUTURA' | 'ABERTA' | 'FECHADA' | 'VENCIDA' | 'PGTO ABAIXO MIN' | 'PGTO PARCIAL' | 'PAGA';
}

/** The amount that customers read. Money that they have left on the card isn't one to pay. */
export const billedIn = ({ total }: Pick<Invoice, 'total'>): number => Math.max(0, total);
/** What is left to pay of an invoice. */
export const owedIn = ({ total, paid }: Pick<Invoice, 'total' | 'paid'>): number => Math.max(0, total - paid);

const DAYS_TO_PAY = 7;
const minimumOf = (total: number) => Math.ceil((total * 15) / 100);

// Months are numbered from year 0, so that they can be added and compared.
const monthOf = (date: Date) => date.getFullYear() * 12 + date.getMonth();
const dayIn = (month: number, day: number) => new Date(Math.floor(month / 12), month % 12, day);

const dueDayIn = (card: Card, month: number) =>
  card.formerDueDays.find(({ lastDue }) => month <= monthOf(lastDue))?.day ?? card.dueDay;
const closingIn = (card: Card, month: number) => dayIn(month, dueDayIn(card, month) - DAYS_TO_PAY);

/** The change doesn't affect the open invoice or earlier ones. */
export function moveDueDay(card: Card, day: number, now: Date): void {
  const open = firstMonth(card, now);
  const due = dayIn(open, dueDayIn(card, open));
  // A day that was only for the next invoice, because of an earlier change, no longer applies.
  card.formerDueDays = card.formerDueDays.filter(({ lastDue }) => monthOf(lastDue) <= open);
  card.formerDueDays.push({ day: card.dueDay, lastDue: due, changed: now });
  // The next invoice only closes after the open one was due. If the new day is too early for that, it's the invoice after it that has it.
  const earliest = shift(onBankingDay(due), DAYS_TO_PAY + 1, 'd');
  if (dayIn(open + 1, day) < earliest) card.formerDueDays.push({ day: earliest.getDate(), lastDue: earliest, changed: now });
  card.dueDay = day;
}

/** The month in which a purchase made at this time is due, or its first instalment. */
function firstMonth(card: Card, moment: Date): number {
  let month = monthOf(moment);
  while (closingIn(card, month) <= moment) month += 1;
  return month;
}

/** The open invoice and all others that aren't empty, earliest first. Debit cards have none. */
export function invoicesOf(card: Card, now: Date): Invoice[] {
  if (!card.limit) return [];
  const open = firstMonth(card, now);
  const months = new Map<number, Invoice['items']>([[open, []]]);
  for (const purchase of card.purchases) {
    const { amount, instalments, date, cancels, isOfDue } = purchase;
    const { anticipatedOn } = cancels ?? purchase;
    // A refund is divided like its purchase, so that no cent is left.
    const each = Math.trunc(amount / instalments);
    const next = firstMonth(card, date);
    // A refund is on the same invoices as what it cancels, so that nobody has to pay for what they have returned. What was on still
    // earlier ones is on the last that has closed: if that is paid, the next one becomes lower.
    const earliest = cancels ? next - 1 : next;
    const kept = cancels && !isOfDue ? cancels.instalments - instalments : 0;
    const first = cancels ? firstMonth(card, cancels.date) + kept : next;
    const latest = anticipatedOn ? firstMonth(card, anticipatedOn) : Infinity;
    for (let passed = 0; passed < instalments; passed += 1) {
      const month = Math.max(Math.min(first + passed, latest), earliest);
      // If the amount can't be divided evenly, the first instalment is a few cents higher.
      const item = { purchase, number: passed + 1, amount: passed ? each : amount - each * (instalments - 1) };
      const items = months.get(month);
      if (items) items.push(item);
      else months.set(month, [item]);
    }
  }
  // Money back can be all that an invoice contains.
  for (const { due } of [...card.credits, ...card.payments]) if (!months.has(monthOf(due))) months.set(monthOf(due), []);
  const invoices: Invoice[] = [];
  const last = Math.max(...months.keys());
  let broughtIn = 0;
  for (let month = Math.min(...months.keys()); month <= last; month += 1) {
    if (!months.has(month) && !broughtIn) continue;
    const items = months.get(month) ?? [];
    const isForThis = ({ due }: { due: Date }) => monthOf(due) === month;
    const paid = sumOf(card.payments.filter(isForThis));
    const owed = broughtIn + sumOf(items) - sumOf(card.credits.filter(isForThis));
    // An invoice can be paid until the next one closes. After that, the unpaid part belongs to the next one. A credit does at once,
    // unless nothing follows yet that it could pay for.
    const rest = owed - paid;
    const hasNext = month < Math.max(open, last);
    const carriedOn = month + 1 < open || (rest < 0 && hasNext) ? rest : 0;
    const total = hasNext ? Math.max(0, owed - Math.max(0, carriedOn)) : owed;
    const day = dueDayIn(card, month);
    const isLate = daysLate(dayIn(month, day), now) > 0;
    const state = month > open ? 'FUTURA' : month === open ? 'ABERTA' : closedState(total, paid, isLate);
    const dates = { opens: closingIn(card, month - 1), closes: closingIn(card, month), due: dayIn(month, day) };
    const minimum = month < open ? minimumOf(total) : 0;
    const unpaidSince = (broughtIn > 0 && invoices.at(-1)?.unpaidSince) || dates.due;
    invoices.push({ card, ...dates, items, broughtIn, unpaidSince, carriedOn, total, paid, minimum, state });
    broughtIn = carriedOn;
  }
  return invoices;
}

function closedState(total: number, paid: number, isLate: boolean): Invoice['state'] {
  if (paid >= total) return 'PAGA';
  if (paid > 0) return paid < minimumOf(total) ? 'PGTO ABAIXO MIN' : 'PGTO PARCIAL';
  return isLate ? 'VENCIDA' : 'FECHADA';
}

/** The latest invoices in a row that are overdue, and of which not even the minimum was paid. */
export function overdueInvoicesOf(card: Card, now: Date): Invoice[] {
  const closed = invoicesOf(card, now).filter(({ closes }) => closes <= now);
  const lastKept = closed.findLastIndex(({ total, carriedOn, paid }) => paid >= minimumOf(total + Math.max(0, carriedOn)));
  return closed.slice(lastKept + 1).filter(({ due }) => daysLate(due, now) > 0);
}

/** Until the minimum is paid, the customer gets no credit, and can't buy with this card. */
export const isCardInArrears = (card: Card, now: Date) => overdueInvoicesOf(card, now).length > 1;

export interface Paying {
  card: Card;
  /** The due date, which identifies the invoice. */
  due: Date;
  /** Undefined if the invoice was paid with a slip at another bank. */
  from?: Account;
  /** The default is everything that is still unpaid. */
  amount?: number;
  /** The new purchase that this amount becomes. */
  plan?: Purchase;
  /** The invoices of cards abroad are in dollars. Reais by default. */
  currency?: string;
  /** Refuse the payment instead of using the overdraft. */
  sparesOverdraft?: boolean;
}

/**
 * Pays an invoice, which makes the limit available again. If the payment is refused, nothing changes. What is only financed gets
 * no points: they come with the instalments.
 */
export function payInvoice(clock: Clock, paying: Paying): void {
  const paid = settleInvoice(clock, paying);
  if (!paying.plan) addPoints(clock, { card: paying.card, ...paid });
}

const CENTS_FOR_A_POINT = 500;

/** Cards without an account collect points too, which can be used once their owner opens one. Companies have other points. */
export const isRewarded = ({ mode }: Pick<Customer, 'mode'>) => mode === 'PF' || mode === 'NC';

/** The points for paying this amount of something that was bought when the card brought so many `points`. */
export const pointsOn = ({ owner, moneyBack }: Card, amount: number, points = 1) =>
  !isRewarded(owner) || moneyBack ? 0 : Math.trunc(amount / CENTS_FOR_A_POINT) * points;

/** The part of this item that pays for something that the customer has bought. The bank's own charges bring no points. */
export const boughtWithin = (card: Card, { purchase, amount }: Pick<Invoice['items'][number], 'purchase' | 'amount'>) =>
  purchase.reference === card.id ? partOf(amount, purchase.repays ?? 0, purchase.amount) : amount;

/** Points belong to the card's holder, also if the bank debits the invoice by itself or somebody else pays it. */
function addPoints(clock: Clock, { card, due, amount }: { card: Card } & InvoiceShare) {
  const { items = [], broughtIn = 0 } = invoicesOf(card, clock.now()).find((each) => monthOf(each.due) === monthOf(due)) ?? {};
  const billed = broughtIn + sumOf(items);
  const { points = 1 } = card;
  const rewarded = broughtIn * points + addUp(items.map((item) => boughtWithin(card, item) * (item.purchase.points ?? 1)));
  changePoints(card, pointsOn(card, billed > 0 ? partOf(amount, Math.max(0, rewarded), billed) : amount * points));
}

/** For money from paid invoices that returns to the account. */
export function takePointsBack(card: Card, amount: number, points?: number): void {
  changePoints(card, -pointsOn(card, amount, points));
}

/** If the customer has already spent points that the bank takes back, the next ones replace them. */
function changePoints({ holder, owner }: Card, change: number) {
  actAs(holder, () => {
    const points = owner.points - owner.owedPoints + change;
    owner.points = Math.max(0, points);
    owner.owedPoints = Math.max(0, -points);
  });
}

/** Enters a payment whose money has already left the payer's account, for example because a slip was paid. */
export function creditInvoice(clock: Clock, { card, due: named, amount }: { card: Card } & InvoiceShare): void {
  const date = clock.now();
  const due = payableFor({ card, due: named }, date)?.due ?? named;
  card.payments.push({ date, amount, due });
  addPoints(clock, { card, due, amount });
}

/** Identifies the invoice: the card's account and the month, "YYYYMM". */
export const invoiceKey = ({ card, due }: Pick<Invoice, 'card' | 'due'>) => `${card.id}-${writeDate(due, 'YYYYMM')}`;

/**
 * The payments of this invoice that are scheduled in the customer's accounts, also with the slip. What was scheduled for an earlier one
 * pays the invoice that now contains what was left of it.
 */
export function scheduledFor(invoice: Invoice, until?: Date): number {
  const { card, unpaidSince, carriedOn } = invoice;
  if (carriedOn > 0) return 0;
  const [first, last] = [invoiceKey({ card, due: unpaidSince }), invoiceKey(invoice)];
  // A joint account shows both holders what it will pay, also if one of them pays a part from an account of their own.
  const accounts = asBank(() => card.owner.accounts);
  return sumOf(
    accounts.flatMap(({ scheduled }) =>
      scheduled.filter(({ invoice: paid = '', date }) => first <= paid && paid <= last && (!until || date <= until)),
    ),
  );
}

/** Accounts abroad have their statement in English. */
const wordsFor = (card: Card, currency?: string) => ({
  description: currency === 'USD' ? 'Card payment' : 'Fatura do cartão',
  counterpart: card.name,
  reference: card.id,
  meaning: 'invoice' as const,
});

/** Pays without adding points: the sample customers already have the points for their past invoices. Returns what was paid. */
export function settleInvoice(clock: Clock, paying: Paying): InvoiceShare {
  const { card, from, plan, currency, sparesOverdraft } = paying;
  const date = clock.now();
  const { due, amount } = owedOn(paying, date);
  const checkRest = noPartPaid({ card, due, amount }, clock);
  function check() {
    owedOn({ ...paying, amount }, clock.now());
    checkRest();
  }
  const words = { about: invoiceKey({ card, due }), ...wordsFor(card, currency) };
  if (from) move(clock, { from, amount, currency, date, sparesOverdraft, check, ...words });
  card.payments.push({ date, amount, due, plan });
  return { due, amount };
}

type Named = Pick<Invoice, 'card' | 'due'>;

/** Once the next invoice has closed, it contains what was left of this one, so it's paid instead. */
const payableFor = ({ card, due }: Named, date: Date) =>
  invoicesOf(card, date).find((each) => monthOf(each.due) >= monthOf(due) && each.carriedOn <= 0);

/** What can still be paid with this invoice's slip. */
export function leftFor(named: Named, date: Date): number {
  const invoice = payableFor(named, date);
  return invoice ? owedIn(invoice) : 0;
}

/**
 * For an order that waits for a colleague's signature. Customers may pay more than what is left, but not because somebody else has paid
 * a part meanwhile.
 */
export function noPartPaid({ amount, ...named }: Named & { amount: number }, clock: Clock): () => void {
  const isWithinRest = amount <= leftFor(named, clock.now());
  return () => {
    if (isWithinRest && amount > leftFor(named, clock.now())) throw refuseForGood('Uma parte desta fatura já foi paga');
  };
}

/** Refuses if nothing is left to pay. What is paid above that reduces the next invoice. */
export function owedOn({ card, due, amount: wanted }: Paying, date: Date): InvoiceShare {
  const invoice = payableFor({ card, due }, date);
  const left = leftFor({ card, due }, date);
  if (!invoice || left <= 0) throw refuseForGood(invoice?.paid ? 'Esta fatura já foi paga' : 'Não há o que pagar nesta fatura');
  const amount = wanted ?? left;
  checkAmount(amount);
  return { due: invoice.due, amount };
}

/** In per cent per month, on what is still unpaid after the due date. Customers whose salary arrives here pay less. */
export const REVOLVING_RATE = 11.9;
export const SALARY_RATE = 8.9;
export const revolvingRateOf = ({ holder, owner }: Card) =>
  actAs(holder, () => thirteenthOf(owner)) ? SALARY_RATE : REVOLVING_RATE;

/** In per cent, charged once if not even the minimum was paid on time. */
const FINE = 2;

/** `due` is the day on which an invoice that closes tonight is due. */
const closesTonight = (card: Card, due: Date) => !!card.limit && dueDayIn(card, monthOf(due)) === due.getDate();

export const LATE_CHARGE = 'Encargos da fatura anterior';
export const INVOICE_PLAN = 'Parcelamento de fatura';

/**
 * What a purchase has cost because it was paid late (`charges`), or with its invoice in instalments (`financed`). `excused` is the part
 * of the last closed invoice that has been paid for it: if the purchase is disputed, nobody owed that, so it doesn't cost anything more.
 */
export function latenessOf(card: Card, purchase: Purchase, now: Date) {
  const financed: { plan: Purchase; interest: number }[] = [];
  /** Which part of these purchases it is: the whole of itself, and what the customer still pays for it with an invoice in instalments. */
  const parts = new Map([[purchase, 1]]);
  const partIn = (items: Invoice['items']) =>
    Math.round(addUp(items.map((item) => item.amount * (parts.get(item.purchase) ?? 0))));
  let former: Invoice | undefined;
  // What was owed with the former invoice before anything was refunded, which part of it wasn't paid, and which was for this purchase.
  let [owed, carried, share, charges] = [0, 0, 0, 0];
  for (const invoice of invoicesOf(card, now)) {
    const { items, state, paid } = invoice;
    const charged = sumOf(items.filter((item) => item.purchase.description === LATE_CHARGE));
    const part = owed > 0 ? partOf(charged, Math.min(share, owed), owed) : 0;
    charges += part;
    if (state === 'ABERTA') break;
    share = Math.min(share, carried) + part + partIn(items);
    owed = carried + sumOf(items);
    for (const { due, amount, plan } of card.payments) {
      if (!plan?.repays || owed <= 0 || monthOf(due) !== monthOf(invoice.due)) continue;
      const divided = partOf(amount, Math.min(share, owed), owed);
      parts.set(plan, (parts.get(plan) ?? 0) + divided / plan.repays);
      const itsInterest = partOf(interestIn(plan), divided, plan.repays);
      const interest = Math.min(itsInterest, interestIn(plan) - (plan.interestBack ?? 0));
      if (interest > 0) financed.push({ plan, interest });
    }
    carried = Math.max(0, owed - paid);
    former = invoice;
  }
  const { due = now, total = 0, paid = 0 } = former ?? {};
  return { charges, financed, excused: { due, amount: Math.max(0, share - (total - paid)) } };
}

const paidBefore = (card: Card, due: Date, day: Date) =>
  sumOf(card.payments.filter((each) => monthOf(each.due) === monthOf(due) && each.date < day));
const firstLateDay = (due: Date) => shift(onBankingDay(due), 1, 'd');

/**
 * By law, all charges together may only be as high as the debt itself: what wasn't paid on time of the last closed invoice and of those
 * whose rest it contains. Returns how much more it may cost.
 */
export function leftToCharge(card: Card, now: Date): number {
  const closed = invoicesOf(card, now).filter(({ closes }) => closes <= now);
  const since = closed.at(-1)?.unpaidSince ?? now;
  let left = 0;
  for (const { due, items, total, carriedOn } of closed.filter((invoice) => invoice.due >= since)) {
    const charged = sumOf(items.filter(({ purchase }) => purchase.description === LATE_CHARGE));
    const unpaid = total + Math.max(0, carriedOn) - paidBefore(card, due, firstLateDay(due));
    left += Math.max(0, Math.min(unpaid, sumOf(items) - charged));
    // The first invoice contains the charges for an earlier debt, which has been paid.
    if (due > since) left -= charged;
  }
  return Math.max(0, left);
}

/**
 * The interest and the fine for paying the previous invoice late. What is still unpaid costs interest until the open invoice is due,
 * so that whoever pays that one in full owes nothing more.
 */
function chargeLateness(clock: Clock, card: Card) {
  const now = clock.now();
  const invoices = invoicesOf(card, now);
  const open = invoices.findIndex(({ state }) => state === 'ABERTA');
  if (open < 1) return;
  const { due, total: billed } = invoices[open - 1];
  const excused = card.purchases.flatMap(({ contestation }) => contestation?.excused ?? []);
  const total = Math.max(0, billed - sumOf(excused.filter((each) => monthOf(each.due) === monthOf(due))));
  const paidOnTime = paidBefore(card, due, firstLateDay(due));
  if (paidOnTime >= total) return;
  let cost = paidOnTime < minimumOf(total) ? (total - paidOnTime) * FINE : 0;
  for (let day = shift(due, 1, 'd'); day <= invoices[open].due; day = shift(day, 1, 'd')) {
    cost += (Math.max(0, total - paidBefore(card, due, day)) * revolvingRateOf(card)) / 30;
  }
  const amount = Math.min(Math.round(cost / 100), leftToCharge(card, now));
  const description = card.owner.mode === 'AAI' ? 'Interest on the last statement' : LATE_CHARGE;
  if (amount > 0) levy(clock, { card, amount, description });
}

/** What the customer has bought with the card, without the bank's own charges and what was refunded after a dispute. */
export const spendingOf = ({ card, items }: Invoice) =>
  sumOf(items.filter(({ purchase }) => purchase.reference !== card.id && !purchase.contestation));

const MONEY_BACK = 'Dinheiro de volta';

/**
 * Money back for what was bought until the previous invoice closed. If earlier purchases have been disputed or refunded since, so much
 * less comes back for the new ones.
 */
function giveMoneyBack(clock: Clock, card: Card) {
  const { moneyBack } = card;
  if (!moneyBack) return;
  const date = clock.now();
  const invoices = invoicesOf(card, date);
  const open = invoices.find(({ state }) => state === 'ABERTA');
  if (!open) return;
  const given = card.credits.filter(({ description }) => description === MONEY_BACK);
  const first = monthOf((given[0] ?? open).due);
  const earning = invoices.filter(({ due }) => monthOf(due) + 1 >= first && due < open.due);
  const earned = earning.map((invoice) => Math.round((spendingOf(invoice) * moneyBack) / 100));
  const amount = addUp(earned) - sumOf(given);
  if (amount > 0) card.credits.push({ date, amount, due: open.due, description: MONEY_BACK });
}

function chargeAnnuities(clock: Clock, card: Card) {
  if (![card, ...card.extras].some(({ annuity }) => annuity)) return;
  const open = invoicesOf(card, clock.now()).find(({ state }) => state === 'ABERTA');
  const spent = open ? spendingOf(open) : 0;
  for (const { annuity, bearer, awaitsRelease } of [card, ...card.extras]) {
    // Nobody pays for a card that they can't use yet.
    if (!annuity || awaitsRelease || spent >= (annuity.waivedFrom ?? Infinity)) continue;
    levy(clock, {
      card,
      amount: annuity.monthly,
      description: bearer ? `Anuidade de ${bearer.name}` : 'Anuidade',
      isMonthly: true,
    });
  }
}

/** In the morning of the day on which an invoice is due. */
const DEBITED_AT = 7;
/** Keeps the numbers of automatic debits apart from those of scheduled payments. */
const FIRST_DEBIT = 50_000_000;

/**
 * Customers are told that the change begins with the next invoice. One that has already closed is still paid as they expected, or they
 * would pay interest on it.
 */
export function setAutomaticDebit(card: Card, debit: AutomaticDebit, now: Date): void {
  const { isDebitedAutomatically, debits, debited, formerDebit } = card;
  const closed = invoicesOf(card, now).findLast(({ closes }) => closes <= now);
  if (closed && !(formerDebit && formerDebit.changed >= closed.closes))
    card.formerDebit = { isDebitedAutomatically, debits, debited, changed: now };
  Object.assign(card, { debits: undefined, debited: currentAccountOf(card.owner), ...debit });
}

export const debitOf = ({ card, closes }: Pick<Invoice, 'card' | 'closes'>): AutomaticDebit =>
  card.formerDebit && closes <= card.formerDebit.changed ? card.formerDebit : card;

const debitedFor = (invoice: Invoice) => debitOf(invoice).debited ?? invoice.card.owner.accounts[0];

const mayBeDebited = ({ isDebitedAutomatically, formerDebit }: Card) =>
  isDebitedAutomatically || formerDebit?.isDebitedAutomatically === true;

/**
 * When the bank tries to debit an invoice: every day as long as that is on time and, if the customer allows that, also after it. Once the
 * next invoice has closed, it contains what is left, and may be debited from another account.
 */
export function debitTimeOf(invoice: Invoice, now: Date): Date | undefined {
  const { card, due } = invoice;
  const { isDebitedAutomatically, debits } = debitOf(invoice);
  if (!isDebitedAutomatically || invoice.closes > now) return undefined;
  const first = shift(due, DEBITED_AT, 'h');
  if (first > now) return first;
  const today = new Date(new Date(now).setHours(DEBITED_AT, 0, 0, 0));
  const next = today > now ? today : shift(today, 1, 'd');
  if (closingIn(card, monthOf(due) + 1) <= next) return undefined;
  return debits?.paysOverdue || daysLate(due, next) === 0 ? next : undefined;
}

/** What is left to debit, without what the customer has scheduled until then, or until the last time that is still on time. */
function leftToDebit(invoice: Invoice, date: Date): number {
  const { due, total, paid } = invoice;
  const last = shift(onBankingDay(due), DEBITED_AT, 'h');
  return total - paid - scheduledFor(invoice, date > last ? date : last);
}

/** The closed invoices that will be debited from this account automatically, without what the customer has scheduled before that. */
export function invoiceDebits(account: Account, now: Date) {
  const { owner } = account;
  return ofAllHolders(owner, ({ cards }) => cards)
    .filter(mayBeDebited)
    .flatMap((card) => invoicesOf(card, now))
    .filter((invoice) => debitedFor(invoice) === account)
    .flatMap((invoice) => {
      const { card } = invoice;
      const date = debitTimeOf(invoice, now);
      if (!date) return [];
      const amount = leftToDebit(invoice, date);
      const isLate = daysLate(invoice.due, date) > 0;
      return { id: FIRST_DEBIT + Number(card.id), from: account, date, amount, isLate, ...wordsFor(card, account.currency) };
    })
    .filter(({ amount }) => amount > 0);
}

/** If there isn't enough money in the account, the invoice stays unpaid, and the customer is told. */
function debitAutomatically(clock: Clock, card: Card) {
  const now = clock.now();
  const isDue = ({ due }: Invoice) => daysLate(due, now) === 0;
  const invoice = invoicesOf(card, now).find((each) => {
    const { isDebitedAutomatically, debits } = debitOf(each);
    const isNow = isDue(each) || (debits?.paysOverdue && each.due < now);
    return isDebitedAutomatically && isNow && leftToDebit(each, now) > 0;
  });
  const from = invoice && debitedFor(invoice);
  if (!from) return;
  const { due } = invoice;
  const amount = leftToDebit(invoice, now);
  const sparesOverdraft = debitOf(invoice).debits?.usesOverdraft === false;
  const refusal = refusalOf(() => payInvoice(clock, { card, due, from, amount, currency: from.currency, sparesOverdraft }));
  // Customers only learn about the first refusal after which they are late.
  if (!refusal || !isDue(invoice) || !isBankingDay(now)) return;
  const id = Number(card.id + writeDate(due, 'YYYYMM'));
  const words = wordsFor(card, from.currency);
  from.refused.push({ id, from, date: now, amount, ...words, reason: refusal.message, cancel() {}, refuse() {} });
}

/** Every morning from now on, debits what is due. On an invoice's last day, adds annuities, charges for late payments and money back. */
export function keepInvoices(clock: Clock, cards: () => Card[], after: Date): void {
  const morning = new Date(after.getFullYear(), after.getMonth(), after.getDate() + 1, DEBITED_AT);
  clock.at(morning, () => {
    const due = shift(morning, DAYS_TO_PAY + 1, 'd');
    for (const card of cards()) {
      // If the account runs short, only the investments of the card's holder are redeemed for it.
      if (mayBeDebited(card)) actAs(card.holder, () => debitAutomatically(clock, card), true);
      if (!closesTonight(card, due)) continue;
      // Until the last minute, the customer can buy enough to pay no annuity, and pay the previous invoice without interest for the
      // days to come.
      clock.at(new Date(new Date(morning).setHours(23, 59)), () => {
        chargeAnnuities(clock, card);
        chargeLateness(clock, card);
      });
      giveMoneyBack(clock, card);
    }
    keepInvoices(clock, cards, morning);
  });
}
