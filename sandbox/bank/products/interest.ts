import Decimals from 'big.js';
import { daysBetween, daysLate } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import type { WholeCents } from '../money';
import { refuse } from '../requests/refuse';

// Calculations for loans. Amounts are in cents and rates in per cent. Everything in between is calculated with decimals and only
// rounded to cents in `toCents`.

const PLACES = 24;
const Big = Decimals();
Big.DP = PLACES;
type Big = Decimals;

// The last digits of a division aren't exact. Without the first rounding, half a cent could be rounded down.
const toCents = (value: Big) =>
  value
    .round(PLACES / 2)
    .round(0, Big.roundHalfUp)
    .toNumber();
const toPercent = (share: Big) => share.times(100).round(2, Big.roundHalfUp).toNumber();
const share = (percent: number) => Big(percent).div(100);
const sum = (values: Big[]) => values.reduce((total, value) => total.plus(value), Big(0));

export const firstDueAfter = (date: Date) => new Date(shift(date, 1, 'M').setHours(0, 0, 0, 0));

export interface LoanTerms {
  /** What the customer receives. */
  amount: WholeCents;
  /** The number of instalments. */
  count: number;
  monthlyRate: number;
  /** The default is in a month. */
  firstDue?: Date;
  /** The months of the year without an instalment. 1 is January. */
  skipped?: number[];
  /** The number of months between two instalments. The default is 1. */
  every?: number;
  /** The interest until a month before the first instalment is paid on that day, so that the debt doesn't grow until then. */
  paysGrace?: boolean;
  /** Adds the tax on loans (IOF) to the financed amount. */
  isTaxed?: boolean;
  /** The price of an insurance that is financed with the loan. */
  premium?: number;
  /** Other costs that are financed with the loan, such as those of a registry. */
  expenses?: number;
  /** What the customer pays at the start. It isn't financed, but is part of the effective cost. */
  fee?: number;
  /** What is due at the end, if that was agreed and the customer has received less. Otherwise it follows from the rate. */
  faceValue?: number;
}

/** The costs of a loan. The simulation, the summary and the contract all use `quote`, so they always match. */
export interface Quote {
  tax: number;
  /** The amount, the tax, the insurance and other expenses. */
  financed: number;
  /** The amount of each instalment. They are all equal. */
  instalment: number;
  total: number;
  dues: Date[];
  /** The interest that is paid before the first instalment. */
  grace?: { due: Date; amount: number };
}

export function quote({ paysGrace, ...terms }: LoanTerms, today: Date): Quote {
  const { first: firstDue } = calendarOf(terms, today);
  const due = shift(firstDue, -1, 'M');
  if (!paysGrace || daysBetween(today, due) <= 0) return quoteFrom(terms, today);
  const later = quoteFrom({ ...terms, firstDue }, due);
  const amount = quoteFrom({ ...terms, count: 1, firstDue: due }, today).instalment - later.financed;
  return { ...later, total: later.total + amount, grace: { due, amount } };
}

function quoteFrom(terms: LoanTerms, today: Date): Quote {
  const { amount, count, monthlyRate, isTaxed, premium = 0, expenses = 0 } = terms;
  const { first, months } = calendarOf(terms, today);
  const dues = months.map((passed) => shift(first, passed, 'M'));
  const tax = isTaxed ? taxOn(amount, dues, today) : 0;
  const financed = amount + tax + premium + expenses;
  const instalment = terms.faceValue ?? toCents(Big(financed).div(worthOfEach(share(monthlyRate), terms, today)));
  return { tax, financed, instalment, total: instalment * count, dues };
}

/** The instalment if the first one is due in a month. */
export const instalmentOf = (terms: Pick<LoanTerms, 'amount' | 'count' | 'monthlyRate'>) => quote(terms, new Date()).instalment;

/** In months. Home loans last longest, and an advance on a fund can be due after ten others. */
const [LATEST_START, LONGEST] = [120, 420];

/** `months` contains the number of months between `first` and each instalment. */
function calendarOf({ count, firstDue, skipped = [], every = 1 }: LoanTerms, today: Date) {
  const first = firstDue ?? firstDueAfter(today);
  const isInTime = monthsBetween(today, first) <= LATEST_START;
  const months: number[] = [];
  // Half an instalment is never reached, nor is any if all months are skipped.
  for (let passed = 0; months.length !== count; passed += every) {
    if (!isInTime || passed > LONGEST) throw refuse(422, 'Prazo fora dos limites da linha');
    if (every > 1 || !skipped.includes(((first.getMonth() + passed) % 12) + 1)) months.push(passed);
  }
  return { first, months };
}

/** If every instalment were one cent, the total of what they are worth today. */
function worthOfEach(rate: Big, terms: LoanTerms, today: Date): Big {
  const { first, months } = calendarOf(terms, today);
  const monthLater = Big(1).div(rate.plus(1));
  const worths = [worthOf(rate, today, first)];
  for (let passed = 0; passed < (months.at(-1) ?? 0); passed++) worths.push(worths[passed].times(monthLater).round(PLACES));
  return sum(months.map((passed) => worths[passed]));
}

/** What one cent that is due later is worth today. Full months have compound interest, the remaining days simple interest. */
function worthOf(rate: Big, today: Date, due: Date): Big {
  let [months, growth] = [0, Big(1)];
  while (daysBetween(shift(today, months + 1, 'M'), due) >= 0)
    [months, growth] = [months + 1, growth.times(rate.plus(1)).round(PLACES)];
  const days = Math.max(daysBetween(shift(today, months, 'M'), due), 0);
  return Big(1).div(growth.times(rate.times(days).div(30).plus(1)));
}

const TAX = { once: 0.38, daily: 0.0082, mostDays: 365 };

function taxOn(amount: number, dues: Date[], today: Date): number {
  const days = dues.reduce((all, due) => all + Math.min(daysBetween(today, due), TAX.mostDays), 0);
  return toCents(share(TAX.daily).times(days).div(dues.length).plus(share(TAX.once)).times(amount));
}

const inAYear = (monthly: Big) => toPercent(monthly.plus(1).pow(12).minus(1));
export const yearlyRateOf = (monthlyRate: number) => inAYear(share(monthlyRate));

/**
 * The total effective cost (CET): the interest rate at which all instalments together are worth exactly what the customer
 * receives.
 */
export function effectiveCostOf(terms: LoanTerms, today: Date): { monthly: number; yearly: number } {
  const { instalment, grace } = quote(terms, today);
  const received = terms.amount - (terms.fee ?? 0);
  let [low, high] = [Big(0), Big(1)];
  for (let halved = 0; halved < 26; halved++) {
    const middle = low.plus(high).div(2);
    const interest = grace ? worthOf(middle, today, grace.due).times(grace.amount) : 0;
    if (worthOfEach(middle, terms, today).times(instalment).plus(interest).gt(received)) low = middle;
    else high = middle;
  }
  return { monthly: toPercent(low), yearly: inAYear(low) };
}

const LATE = { fine: 2, monthly: 1 };

const monthsBetween = (from: Date, to: Date) => (to.getFullYear() - from.getFullYear()) * 12 + to.getMonth() - from.getMonth();

/**
 * What it costs to pay an instalment today: less than its amount before the due date, and more afterwards because of the fine and
 * interest. Between the loan's next instalment and this one there are full months, as in `worthOfEach`.
 */
export function priceOn(today: Date, { amount, due }: { amount: number; due: Date }, monthlyRate: number, next = due): number {
  const late = daysLate(due, today);
  if (late === 0) return amount;
  if (late < 0) {
    const rate = share(monthlyRate);
    const grown = rate.plus(1).pow(Math.max(0, monthsBetween(next, due)));
    return toCents(worthOf(rate, today, next).times(amount).div(grown));
  }
  return toCents(share(LATE.monthly).times(late).div(30).plus(share(LATE.fine)).plus(1).times(amount));
}

/** The amount of an instalment that is moved to a later date. */
export const grownUntil = (later: Date, { amount, due }: { amount: number; due: Date }, monthlyRate: number) =>
  toCents(Big(amount).div(worthOf(share(monthlyRate), due, later)));

/** Calculates a share of an amount: `partOf(1000, 2.5, 100)` is 25. */
export const partOf = (amount: number, part: number, whole: number) => toCents(Big(amount).times(part).div(whole));
