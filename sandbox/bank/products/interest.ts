import Decimals from 'big.js';
import { shift } from '@/core/date/shift';

// The arithmetic of loans. Amounts are whole cents and rates are in percent; between them all is worked out in decimals, and
// becomes cents again only in `toCents`.

const PLACES = 24;
const Big = Decimals();
Big.DP = PLACES;
type Big = Decimals;

// A division's last places aren't exact: they must not take half a cent below the half.
const toCents = (value: Big) =>
  value
    .round(PLACES / 2)
    .round(0, Big.roundHalfUp)
    .toNumber();
const toPercent = (share: Big) => share.times(100).round(2, Big.roundHalfUp).toNumber();
const share = (percent: number) => Big(percent).div(100);
const sum = (values: Big[]) => values.reduce((total, value) => total.plus(value), Big(0));

const DAY = 86_400_000;
const midnight = (date: Date) => new Date(new Date(date).setHours(0, 0, 0, 0));
export const daysBetween = (from: Date, to: Date) => Math.round((midnight(to).getTime() - midnight(from).getTime()) / DAY);

export const firstDueAfter = (date: Date) => midnight(shift(date, 1, 'M'));

export interface LoanTerms {
  /** What the customer gets. */
  amount: number;
  /** How many instalments. */
  count: number;
  monthlyRate: number;
  /** In a month, when absent. */
  firstDue?: Date;
  /** Months without an instalment, in every year: 1 is January. */
  skipped?: number[];
  /** Months from one instalment to the next: one, when absent. */
  every?: number;
  /** The tax on loans (IOF) is financed with the amount. */
  isTaxed?: boolean;
  /** The premium of an insurance, financed too. */
  premium?: number;
}

/** What a loan costs. A simulation, its summary and its contract agree because all of them ask `quote`. */
export interface Quote {
  tax: number;
  /** Amount, tax and premium. */
  financed: number;
  /** Each of the equal instalments. */
  instalment: number;
  total: number;
  dues: Date[];
}

export function quote(terms: LoanTerms, today: Date): Quote {
  const { amount, count, monthlyRate, isTaxed, premium = 0 } = terms;
  const { first, months } = calendarOf(terms, today);
  const dues = months.map((passed) => shift(first, passed, 'M'));
  const tax = isTaxed ? taxOn(amount, dues, today) : 0;
  const financed = amount + tax + premium;
  const instalment = toCents(Big(financed).div(worthOfEach(share(monthlyRate), terms, today)));
  return { tax, financed, instalment, total: instalment * count, dues };
}

/** Of a loan whose first instalment is due in a month. */
export const instalmentOf = (terms: Pick<LoanTerms, 'amount' | 'count' | 'monthlyRate'>) => quote(terms, new Date()).instalment;

/** `months` says how long after `first` each instalment is due. */
function calendarOf({ count, firstDue, skipped = [], every = 1 }: LoanTerms, today: Date) {
  const first = firstDue ?? firstDueAfter(today);
  const months: number[] = [];
  for (let passed = 0; months.length < count; passed += every) {
    if (every > 1 || !skipped.includes(((first.getMonth() + passed) % 12) + 1)) months.push(passed);
  }
  return { first, months };
}

/** What one cent of every instalment is worth today, together. */
function worthOfEach(rate: Big, terms: LoanTerms, today: Date): Big {
  const { first, months } = calendarOf(terms, today);
  const monthLater = Big(1).div(rate.plus(1));
  const worths = [worthOf(rate, today, first)];
  for (let passed = 0; passed < (months.at(-1) ?? 0); passed++) worths.push(worths[passed].times(monthLater).round(PLACES));
  return sum(months.map((passed) => worths[passed]));
}

/** What one cent on a later day is worth today: interest is compounded by whole months, and simple for the days left over. */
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

/** The total effective cost (CET): the rate at which the instalments are worth just what the customer gets. */
export function effectiveCostOf(terms: LoanTerms, today: Date): { monthly: number; yearly: number } {
  const { instalment } = quote(terms, today);
  let [low, high] = [Big(0), Big(1)];
  for (let halved = 0; halved < 26; halved++) {
    const middle = low.plus(high).div(2);
    if (worthOfEach(middle, terms, today).times(instalment).gt(terms.amount)) low = middle;
    else high = middle;
  }
  return { monthly: toPercent(low), yearly: inAYear(low) };
}

const LATE = { fine: 2, monthly: 1 };

/** What pays an instalment today: less before its day, and with fine and interest after it. */
export function priceOn(today: Date, { amount, due }: { amount: number; due: Date }, monthlyRate: number): number {
  const late = daysBetween(due, today);
  if (late <= 0) return toCents(worthOf(share(monthlyRate), today, due).times(amount));
  return toCents(share(LATE.monthly).times(late).div(30).plus(share(LATE.fine)).plus(1).times(amount));
}

/** What an instalment comes to when it is moved to a later day. */
export const grownUntil = (later: Date, { amount, due }: { amount: number; due: Date }, monthlyRate: number) =>
  toCents(Big(amount).div(worthOf(share(monthlyRate), due, later)));

/** So many parts of an amount: `partOf(1000, 2.5, 100)` is 25. */
export const partOf = (amount: number, part: number, whole: number) => toCents(Big(amount).times(part).div(whole));
