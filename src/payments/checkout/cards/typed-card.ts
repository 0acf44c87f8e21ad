import { CVV_LENGTH_AMEX, CVV_LENGTH_DEFAULT } from './card';

/** Fourteen digits plus the two blanks of the mask. */
const SHORTEST = 16;

/** `typed` includes the blanks. Returns "" if the number is valid. */
export const numberError = (typed: string) =>
  typed.length < SHORTEST || typed.replace(/\D/g, '').length < 14 ? 'Verifique o número do cartão. Mín. 14 dígitos' : '';

export const cvvLengthOf = (number: string) => (/^3[47]/.test(number) ? CVV_LENGTH_AMEX : CVV_LENGTH_DEFAULT);
