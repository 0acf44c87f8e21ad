import type { PhoneContact } from '@/core/shell';
import { formatPhone, onlyDigits, splitPhone } from '@/core/text';
import { COUNTRY_CODE, cleanAndFormatKey, defineTypeKey } from '../../../shared/key';

export type ContactKind = 'phone' | 'email';

/** A contact's phone number or e-mail address, which may be a Pix key. */
export interface ContactKey {
  kind: ContactKind;
  label: string;
  /** Brazilian numbers don't have a country code, others do. */
  value: string;
}

const isForeign = (number: string) => number.startsWith('+');

/** Removes punctuation and prefixes. Some people save the country code without its plus sign. */
function clearPhone(number: string): string {
  const cleared = number
    .replace(/[^\d+]/g, '')
    .replace(/^00/, '+')
    .replace(COUNTRY_CODE, '');
  if (isForeign(cleared)) return cleared;
  const { ddd, phoneNumber } = splitPhone(cleared);
  return ddd + phoneNumber;
}

/** Only mobile numbers can be keys, so landlines and service numbers are excluded. */
const canBeMobile = (number: string) => isForeign(number) || (number.length >= 8 && !/^(\d{2})?[2-5]\d{7}$/.test(number));

export function keysOf({ phoneNumbers = [], emailAddresses = [] }: PhoneContact): ContactKey[] {
  const phones = phoneNumbers.map(({ number }): ContactKey => {
    const value = clearPhone(number);
    return { kind: 'phone', label: isForeign(value) ? number : formatPhone(value), value };
  });
  const emails = emailAddresses.map(({ email }): ContactKey => ({ kind: 'email', label: email, value: email.trim() }));
  const all = [...phones.filter(({ value }) => canBeMobile(value)), ...emails.filter(({ value }) => value)];
  return all.filter(({ value }, place) => all.findIndex((other) => other.value === value) === place);
}

/** Converts it to the directory's format. Undefined if the customer has to correct it first. */
export function directoryKey({ kind, value }: Pick<ContactKey, 'kind' | 'value'>): string | undefined {
  if (kind === 'email')
    return /\.[a-z]{2,}$/i.test(value) && defineTypeKey(value, ['EMAIL']) ? cleanAndFormatKey(value, 'EMAIL') : undefined;
  if (isForeign(value)) return value;
  const digits = onlyDigits(value);
  return /^\d{2}9\d{8}$/.test(digits) && defineTypeKey(digits, ['PHONE']) ? COUNTRY_CODE + digits : undefined;
}
