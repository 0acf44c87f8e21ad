import { type Cents, type ForeignAmount, Money, writeMoney as write } from '@/core/text';
import { refuse } from './requests/refuse';

// The bank uses plain numbers for its whole cents. Its servers send reais.

declare const origin: unique symbol;

/** Whole cents. A number straight from a request is rejected, because it is in reais. Read it with `cents`. */
export type WholeCents = number & { readonly [origin]?: never };

/** The content of a request. Its numbers can be used everywhere except as `WholeCents`. */
export type Received<T> = T extends number
  ? T & { readonly [origin]?: 'request' }
  : T extends object
    ? { [Member in keyof T]: Received<T[Member]> }
    : T;

/** An amount in hundredths of another currency. It can't be moved as it is, because then it would count as reais. */
export type ForeignCents = Cents<string> & { readonly [origin]: 'foreign' };

/**
 * Reads an amount in reais. The compiler rejects other currencies. The bank refuses negative amounts, and whatever isn't one: that would be
 * neither above nor below any limit.
 */
export function cents(reais: NonNullable<Parameters<typeof Money.cents>[0]>): Cents {
  const amount = Money.cents(reais);
  if (amount >= 0) return amount;
  throw refuse(422, 'Valor inválido');
}
export const foreignCents = (amount: ForeignAmount) => Money.of<string>(amount, '').cents as ForeignCents;
/** What a movement needs to know about an amount in another currency: `bank.move({ to, ...moneyIn(amount, 'USD') })`. */
export const moneyIn = (amount: ForeignAmount, currency: string) => ({
  amount: Number(foreignCents(amount)) as WholeCents,
  currency,
});
export const reais = (cents: number) => cents / 100;
/** For servers that use another currency. */
export const foreign = (cents: number) => Money.foreign(Money.fromCents(cents));

/** 123450 becomes "1.234,50". */
export const formatCents = (cents: number) => Money.format(Money.fromCents(cents));
/** 123450 becomes "R$ 1.234,50". */
export const writeMoney = (cents: number) => write(Money.fromCents(cents));
export const addUp = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
export const sumOf = (list: { amount: number }[]) => addUp(list.map(({ amount }) => amount));
