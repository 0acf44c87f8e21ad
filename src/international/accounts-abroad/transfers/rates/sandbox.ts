import { scale } from '@/core/text/decimal';
import { foreign } from '@/sandbox';
import { currencies } from '../../../exchange/register/sandbox';
import type { AmountSide } from '../draft';
import type { Exchanged } from '../operations';

/** The currencies that a beneficiary can receive. */
export const CURRENCIES: { code: string; names: [portuguese: string, english: string] }[] = [
  { code: 'USD', names: ['Dólar americano', 'US dollar'] },
  { code: 'BRL', names: ['Real', 'Brazilian real'] },
  { code: 'EUR', names: ['Euro', 'Euro'] },
  { code: 'GBP', names: ['Libra esterlina', 'Pound sterling'] },
];

/**
 * The value of a currency in ten-thousandths of a real, at the sandbox's exchange rates. Dollars are valued at the lower rate,
 * since the bank buys them from the account.
 */
function worthOf(sign: string): bigint {
  const quoted = currencies.find((currency) => currency.sign === sign);
  return scale(String(quoted ? (sign === 'USD' ? quoted.purchase : quoted.sale) : 1), 4);
}

/** In hundredths, rounded half up. */
export function convert(amount: number, from: string, to: string): number {
  const [given, wanted] = [worthOf(from), worthOf(to)];
  return Number((2n * BigInt(amount) * given + wanted) / (2n * wanted));
}

/** In hundredths of the two currencies. */
export interface Deal {
  debit: number;
  credit: number;
}

export const dealOf = (amount: number, side: AmountSide, from: string, to: string): Deal =>
  side === 'C' ? { debit: convert(amount, to, from), credit: amount } : { debit: amount, credit: convert(amount, from, to) };

export const exchanged = ({ debit, credit }: Deal, from: string, to: string): Exchanged => ({
  nomeMoedaDebito: from,
  valorDebito: foreign(debit),
  nomeMoedaCredito: to,
  valorCredito: foreign(credit),
});
