import { onlyDigits } from './characters';

// Optional country code, area code (which never contains a zero) and number. A country code is only recognised in front of an
// area code, because 55 is also an area code.
const PHONE = /^(?:(?:55)?0?([1-9][1-9]))?(\d{4,5})(\d{4})$/;

/** "+5561999999999" becomes "(61) 99999-9999". Service numbers such as 0800 stay as they are. */
export function formatPhone(text: string): string {
  const [, ddd, start, end] = PHONE.exec(onlyDigits(text)) ?? [];
  if (!start) return text;
  return `${ddd ? `(${ddd}) ` : ''}${start}-${end}`;
}

export function splitPhone(text: string): { ddd: string; phoneNumber: string } {
  const digits = onlyDigits(text);
  const [, ddd = '', start, end] = PHONE.exec(digits) ?? [];
  return { ddd, phoneNumber: start ? start + end : digits };
}
