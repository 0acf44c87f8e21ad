import { onlyDigits } from '@/core/text';
import type { Values } from '@/design-system/form';
import { readExpiry } from '@/journeys/source/ExpiryField';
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

/** The field itself checks the length. The last digit finds almost all other typing errors. */
export function cardNumberProblem(typed: string): string {
  const digits = [...onlyDigits(typed)].reverse().map(Number);
  const sum = digits.reduce((total, digit, place) => total + (place % 2 ? (digit * 2) % 9 || (digit && 9) : digit), 0);
  return sum % 10 === 0 ? '' : 'Confira o número do cartão';
}

export function otherCardSource({ number, holder, expiry, brand, issuer }: Values) {
  const item: OtherCard = {
    number: onlyDigits(number),
    holder: holder.trim().toUpperCase(),
    ...readExpiry(expiry),
    brand,
    issuer,
  };
  return { label: maskCreditCard(item.number), item };
}
