import { onlyDigits } from './characters';

// Country code, area code (never a zero in it) and number. The country code comes only with an
// area code, because 55 is an area code too.
const PHONE = /^(?:(?:55)?0?([1-9][1-9]))?(\d{4,5})(\d{4})$/;

/** "+5561999999999" is "(61) 99999-9999". Service numbers such as 0800 stay as they are. */
export function formatPhone(text: string): string {
  const [, ddd, start, end] = PHONE.exec(onlyDigits(text)) ?? [];
  if (!start) return text ?? '';
  return `${ddd ? `(${ddd}) ` : ''}${start}-${end}`;
}

export function splitPhone(text: string): { ddd: string; phoneNumber: string } {
  const digits = onlyDigits(text);
  const [, ddd = '', start, end] = PHONE.exec(digits) ?? [];
  return { ddd, phoneNumber: start ? start + end : digits };
}
