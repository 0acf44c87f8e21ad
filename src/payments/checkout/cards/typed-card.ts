import { CVV_LENGTH_AMEX, CVV_LENGTH_DEFAULT } from './card';

/** Fourteen digits and the mask's two blanks. */
const SHORTEST = 16;

/** `typed` is the field's text with its blanks. "" when nothing is wrong. */
export const numberError = (typed: string) =>
  typed.length < SHORTEST || typed.replace(/\D/g, '').length < 14 ? 'Verifique o número do cartão. Mín. 14 dígitos' : '';

/** Of "MM/AA". */
export const readExpiry = (typed: string) => ({
  mesValidade: Number(typed.slice(0, 2)),
  anoValidade: 2000 + Number(typed.slice(3)),
});

/** A card holds through the last day of its month. */
export function expiryError(typed: string, now: Date): string {
  if (!/^(0[1-9]|1[0-2])\/\d\d$/.test(typed)) return 'Digite o mês e o ano como estão no cartão';
  const { mesValidade, anoValidade } = readExpiry(typed);
  return new Date(anoValidade, mesValidade, 1) <= now ? 'Cartão vencido' : '';
}

export const cvvLengthOf = (number: string) => (/^3[47]/.test(number) ? CVV_LENGTH_AMEX : CVV_LENGTH_DEFAULT);
