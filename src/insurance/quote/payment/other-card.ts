import { StringUtil } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Values } from '@/design-system/form';
import { maskCreditCard } from './sources';

/** A card of another bank, as typed by the customer. */
export interface OtherCard {
  number: string;
  holder: string;
  month: number;
  year: number;
  /** Ids from the insurer's lists. */
  brand: string;
  issuer: string;
}

/** Checks the number with its last digit, which finds almost all typing errors. */
export function cardNumberProblem(typed: string): string {
  const digits = [...StringUtil.keepOnlyNumbers(typed)].reverse().map(Number);
  const sum = digits.reduce((total, digit, place) => total + (place % 2 ? (digit * 2) % 9 || (digit && 9) : digit), 0);
  return digits.length >= 14 && sum % 10 === 0 ? '' : 'Confira o número do cartão';
}

export const writeExpiry = (typed: string) =>
  StringUtil.keepOnlyNumbers(typed)
    .slice(0, 4)
    .replace(/^(\d{2})(\d)/, '$1/$2');

const readExpiry = (text: string) => ({ month: Number(text.slice(0, 2)), year: 2000 + Number(text.slice(3)) });

/** Cards are valid until the end of the month printed on them. */
export function expiryProblem(text: string, today = KovUser.serverNow()): string {
  if (!/^(0[1-9]|1[0-2])\/\d{2}$/.test(text)) return 'Informe mês e ano, como 08/31';
  const { month, year } = readExpiry(text);
  return new Date(year, month) > today ? '' : 'Este cartão está vencido';
}

export function otherCardSource({ number, holder, expiry, brand, issuer }: Values) {
  const item: OtherCard = {
    number: StringUtil.keepOnlyNumbers(number),
    holder: holder.trim().toUpperCase(),
    ...readExpiry(expiry),
    brand,
    issuer,
  };
  return { label: maskCreditCard(item.number), item };
}
