/*
 * Works out both amounts of a transfer from the one that the customer has fixed. `dealOf`
 * calculates the missing side through the exchange's own functions, and `exchanged` turns the
 * result into the fields of the bank's answers. No fee is included here, it has to be taken off or
 * added by the caller.
 */
import { type Bank, foreign } from '@/sandbox';
import { changeInto, priceOf } from '../../../exchange/register/sandbox';
import type { AmountSide } from '../draft';
import type { Exchanged } from '../operations';

/** The currencies that a beneficiary can receive. */
export const CURRENCIES: { code: string; names: [portuguese: string, english: string] }[] = [
  { code: 'USD', names: ['Dólar americano', 'US dollar'] },
  { code: 'BRL', names: ['Real', 'Brazilian real'] },
  { code: 'EUR', names: ['Euro', 'Euro'] },
  { code: 'GBP', names: ['Libra esterlina', 'Pound sterling'] },
];

/** In hundredths of the two currencies. */
export interface Deal {
  debit: number;
  credit: number;
}

/** At today's rate. */
export const dealOf = (bank: Bank, amount: number, side: AmountSide, from: string, to: string): Deal =>
  side === 'C'
    ? { debit: priceOf(bank, amount, { from, to }), credit: amount }
    : { debit: amount, credit: changeInto(bank, amount, { from, to }) };

/**
 * `from` and `to` must be the same as in the call that made the deal, because a deal doesn't carry
 * its currencies.
 */
export const exchanged = ({ debit, credit }: Deal, from: string, to: string): Exchanged => ({
  nomeMoedaDebito: from,
  valorDebito: foreign(debit),
  nomeMoedaCredito: to,
  valorCredito: foreign(credit),
});
