/*
 * Keeps the car quotes of the sandbox's customers and calculates their prices, coverages,
 * deductibles and instalments. The quotes live in the customer's records, and findQuote is the way
 * from the numbers in a request to one of them. The amounts aren't stored: they are worked out on
 * each call from the car's current value, the chosen plan and the risk. They can thus change when
 * the sandbox's clock reaches another year.
 */
import { shift } from '@/core/date/shift';
import { writeDecimal } from '@/core/text';
import { ANY, type Bank, type Customer, reais, refuse, worthOf } from '@/sandbox';
import { AUTO_PLANS, CARS, INSTALMENTS, NOT_INCLUDED } from '../catalogue/sandbox';
import { PAYMENT_CODES, type PreviousInsurance, type QuoteKey, type QuoteNumber, type WireCoverage } from '../records';

// Car quotes and their prices in the sandbox. Amounts are in cents.

export const VERSION = 3;
/** Identifies a quote in requests. */
export const QUOTED = { numeroSequencialCotacao: ANY, numeroCotacaoSeguradora: ANY };

export interface AutoQuote {
  number: number;
  madeAt: Date;
  car?: { code: number; made: number; model: number };
  /** How much the driver's answers add to the price, in per cent. Undefined until the quote has been calculated. */
  risk?: number;
  /** The index of the chosen plan. */
  plan: number;
  contact?: { email: string; phone: string };
  plate?: string;
  chassis?: string;
  former?: PreviousInsurance;
}

export const quotesOf = (bank: Bank, customer: Customer) =>
  customer.records('auto quotes', (): AutoQuote[] => {
    // Only this customer starts with a quote. The others begin with an empty list.
    if (customer !== bank.customers.marina) return [];
    const year = bank.startedOn.getFullYear() - 2;
    const sample = { car: { code: 101, made: year, model: year + 1 }, plate: 'KOV4A21', chassis: '9KVBR10A0PK004821' };
    return [{ number: 1, madeAt: bank.startedOn, risk: 0, plan: 0, ...sample }];
  });

const VALID_DAYS = 5;
/**
 * A quote is still valid at the exact end of its five days, and expires after that.
 */
export const isExpired = ({ clock }: Bank, { madeAt }: AutoQuote) => shift(madeAt, VALID_DAYS, 'd') < clock.now();

/**
 * Quote 1 gets the number "7300001".
 */
export const insurerNumber = ({ number }: AutoQuote) => String(7_300_000 + number);

export function findQuote(bank: Bank, customer: Customer, key: QuoteNumber & Partial<QuoteKey>): AutoQuote {
  // A quote's number is its place in the list, counted from 1. New quotes must therefore be added
  // at the end, and none may be removed.
  const quote = quotesOf(bank, customer)[key.numeroSequencialCotacao - 1];
  // The insurer's number is optional in the key, but if it is given, it has to match.
  const isKnown = quote && [undefined, insurerNumber(quote)].includes(key.numeroCotacaoSeguradora);
  if (!isKnown) throw refuse(404, 'Cotação não encontrada');
  return quote;
}

/** The car of a quote with its current market value. */
export function carOf(bank: Bank, { car }: AutoQuote) {
  const known = CARS.find(({ code }) => code === car?.code);
  if (!car || !known) throw refuse(422, 'Informe o veículo');
  // Counts calendar years, so a car made in 2022 is 3 years old throughout 2025.
  const age = bank.clock.now().getFullYear() - car.made;
  return { ...known, ...car, age, value: worthOf(known.price, age) };
}

/** The yearly premium. It can be divided evenly by every possible number of instalments. */
export function premiumOf(bank: Bank, quote: AutoQuote, place = quote.plan): number {
  // A rate of 4 with a risk of 10 gives 4.4 per cent of the car's value. Before the risk is known,
  // it counts as 0.
  const percent = AUTO_PLANS[place].rate * (1 + (quote.risk ?? 0) / 100);
  // Rounds to a multiple of 20 cents: 220,004 becomes 220,000.
  return Math.round((carOf(bank, quote).value * percent) / 100 / 20) * 20;
}

const writeAmount = (amount: number) => writeDecimal(reais(amount));

export const GLASS = 'Vidros e faróis';
/** Two coverages with the same amount. */
export const HARM_TO_OTHERS = ['Danos materiais a terceiros', 'Danos corporais a terceiros'];

export function coveragesOf(bank: Bank, quote: AutoQuote, place = quote.plan): WireCoverage[] {
  const { harm, glass, spare, rescue } = AUTO_PLANS[place];
  const rows = [
    ['Colisão, incêndio e roubo', writeAmount(carOf(bank, quote).value)],
    ...HARM_TO_OTHERS.map((name) => [name, writeAmount(harm)]),
    [GLASS, glass ? writeAmount(glass) : NOT_INCLUDED],
    ['Carro reserva', spare],
    ['Guincho', rescue],
  ];
  // The numbers start at 1 because guaranteesOf drops coverages whose code or order is 0.
  return rows.map(([textoDescricaoCobertura, textoDescricaoOpcao], index) => ({
    codigoCobertura: index + 1,
    numeroOrdemCobertura: index + 1,
    textoDescricaoCobertura,
    textoDescricaoOpcao,
  }));
}

/**
 * A percentage of the car's value that depends on the plan but, unlike the premium, not on the
 * risk.
 */
export const deductibleOf = (bank: Bank, quote: AutoQuote) =>
  Math.round((carOf(bank, quote).value * AUTO_PLANS[quote.plan].deductible) / 100);

export function instalmentsOf(premium: number) {
  // The interest is added once to the whole premium, not per month: 120,000 cents at 10 per cent
  // in 12 instalments gives 132,000 / 12 = 11,000 each. The keys of INSTALMENTS must also exist in
  // PAYMENT_CODES, since the cast hides a mismatch from the type check.
  return Object.entries(INSTALMENTS).flatMap(([kind, options]) =>
    options.map(({ count, interest }) => ({
      codigoTipoPagamento: PAYMENT_CODES[kind as keyof typeof PAYMENT_CODES],
      codigoParcela: count,
      amount: Math.round((premium * (100 + interest)) / 100 / count),
      interest,
    })),
  );
}
