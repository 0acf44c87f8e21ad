import type { PhoneContact } from '@/core/shell';
import { StringUtil } from '@/core/text';
import { COUNTRY_CODE, defineTypeKey } from '../../../shared/key';

export type ContactKind = 'phone' | 'email';

/** A number or an e-mail of a contact. Any may be a Pix key. */
export interface ContactKey {
  kind: ContactKind;
  label: string;
  /** A number of this country without its code, another one with it. */
  value: string;
}

const isForeign = (number: string) => number.startsWith('+');

/** Without what people write between the digits, and without what they dial before the area code. */
function clearPhone(number: string): string {
  const cleared = number.replace(/[^\d+]/g, '').replace(/^00/, '+');
  return cleared.replace(/^\+550?|^0/, '');
}

/** Keys are mobile numbers; neither a landline nor the number of a service can be one. */
const canBeMobile = (number: string) => isForeign(number) || (number.length >= 8 && !/^(\d{2})?[2-5]\d{7}$/.test(number));

export function keysOf({ phoneNumbers = [], emailAddresses = [] }: PhoneContact): ContactKey[] {
  const phones = phoneNumbers.map(({ number }): ContactKey => {
    const value = clearPhone(number);
    return { kind: 'phone', label: isForeign(value) ? number : StringUtil.formatPhone(value), value };
  });
  const emails = emailAddresses.map(({ email }): ContactKey => ({ kind: 'email', label: email, value: email.trim() }));
  const all = [...phones.filter(({ value }) => canBeMobile(value)), ...emails.filter(({ value }) => value)];
  return all.filter(({ value }, place) => all.findIndex((other) => other.value === value) === place);
}

/** As the Pix directory holds it. Nothing, when it has to be put right first. */
export function directoryKey({ kind, value }: Pick<ContactKey, 'kind' | 'value'>): string | undefined {
  if (kind === 'email') return /\.[a-z]{2,}$/i.test(value) && defineTypeKey(value, ['EMAIL']) ? value : undefined;
  if (isForeign(value)) return value;
  const digits = StringUtil.keepOnlyNumbers(value);
  return /^\d{2}9\d{8}$/.test(digits) && defineTypeKey(digits, ['PHONE']) ? COUNTRY_CODE + digits : undefined;
}
