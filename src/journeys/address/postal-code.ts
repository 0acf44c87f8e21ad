import { onlyDigits } from '@/core/text';
import { holdsToday } from '../day/holdsToday';

/** Servers sometimes send a postal code (CEP) as a number, which has lost its leading zeros. */
function digits(value?: string | number | null): string {
  const sent = onlyDigits(value);
  return sent ? sent.padStart(8, '0') : '';
}

export const PostalCode = {
  digits,
  /** "70040-010" */
  write: (value?: string | number | null) => digits(value).replace(/^(\d{5})(\d{3})$/, '$1-$2'),
  /** "70.040-010" */
  writeWithDot: (value?: string | number | null) => digits(value).replace(/^(\d{2})(\d{3})(\d{3})$/, '$1.$2-$3'),
};

/** First and last day on which a postal code is valid, as "DD.MM.YYYY". */
export interface Validity {
  dataInicioValidade?: string;
  dataFimValidade?: string;
}

/** Returns the error text for a postal code that was looked up, or "" if it is valid. */
export function postalCodeError(found?: Validity | null): string {
  if (!found?.dataInicioValidade || !found.dataFimValidade) return 'CEP inválido';
  return holdsToday(found.dataInicioValidade, found.dataFimValidade) ? '' : 'CEP expirado';
}

/** For services that don't always say how long a postal code is valid. */
export const expiryError = (found: Validity): string =>
  found.dataInicioValidade && found.dataFimValidade ? postalCodeError(found) : '';
