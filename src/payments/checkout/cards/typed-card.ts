import { CVV_LENGTH_AMEX, CVV_LENGTH_DEFAULT } from './card';

/** Fourteen digits plus the two blanks of the mask. */
const SHORTEST = 16;

/** `typed` includes the blanks. Returns "" if the number is valid. */
export const numberError = (typed: string) =>
  typed.length < SHORTEST || typed.replace(/\D/g, '').length < 14 ? 'Verifique o número do cartão. Mín. 14 dígitos' : '';

/** Reads "MM/AA". */
export const readExpiry = (typed: string) => ({
  mesValidade: Number(typed.slice(0, 2)),
  anoValidade: 2000 + Number(typed.slice(3)),
});

/** A card is valid until the last day of its month. */
export function expiryError(typed: string, now: Date): string {
  if (!/^(0[1-9]|1[0-2])\/\d\d$/.test(typed)) return 'Digite o mês e o ano como estão no cartão';
  const { mesValidade, anoValidade } = readExpiry(typed);
  return new Date(anoValidade, mesValidade, 1) <= now ? 'Cartão vencido' : '';
}

export const cvvLengthOf = (number: string) => (/^3[47]/.test(number) ? CVV_LENGTH_AMEX : CVV_LENGTH_DEFAULT);
