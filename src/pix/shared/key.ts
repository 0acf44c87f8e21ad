import { formatCnpj, formatCpf, formatDocument, formatPhone, isValidCnpj, isValidCpf, onlyDigits } from '@/core/text';
import { maskDocument } from './document';
import { PAYMENT_METHOD, type PaymentMethod } from './tables';

/** Types of Pix keys, and of other texts that customers enter in the same field. */
export const KEY_TYPES = {
  /** Eleven digits that are valid as a CPF and as a mobile number. The customer has to decide. */
  CPF_PHONE: 'CPF_PHONE',
  CPF_CNPJ: 'CPF_CNPJ',
  CPF: 'CPF',
  CNPJ: 'CNPJ',
  PHONE: 'PHONE',
  PHONE_WITH_DDI: 'PHONE_WITH_DDI',
  EMAIL: 'EMAIL',
  RANDOM_KEY: 'RANDOM_KEY',
  /** Old names for random keys and phone numbers. */
  EVP: 'EVP',
  END_VIRTUAL: 'END_VIRTUAL',
  TELEFONE: 'TELEFONE',
  QR_CODE: 'QR_CODE',
  UNKNOWN: 'UNKNOWN',
} as const;
export type KeyType = keyof typeof KEY_TYPES;

/** Part of every Pix code. */
export const BACEN_PATTERN = 'br.gov.bcb.pix';
export const isPixCode = (text: string) => text.toLowerCase().includes(BACEN_PATTERN);
export const NO_PIX_CODE = 'QR Code capturado inválido ou inexistente. Utilize um QR Code válido do Pix ou procure o emissor.';

export const COUNTRY_CODE = '+55';

// Only existing area codes, so that customers rarely have to decide between CPF and phone number.
const AREA = '(?:1[1-9]|2[12478]|3[1-578]|4[1-9]|5[1345]|6[1-9]|7[134579]|8[1-9]|9[1-9])';
const NATIONAL_PHONE = new RegExp(`^\\(?0?${AREA}\\)?[\\s.-]*(?:9[\\s.-]?\\d{4}|[2-5]\\d{3})[\\s.-]?\\d{4}$`);
const MOBILE = new RegExp(`^${AREA}9\\d{8}$`);
const EMAIL = /^[\w!#$%&'*+./=?^`{|}~-]+@[a-z\d](?:[a-z\d-]{0,61}[a-z\d])?(?:\.[a-z\d](?:[a-z\d-]{0,61}[a-z\d])?)*$/i;
const RANDOM = /[\da-f]{8}(?:-[\da-f]{4}){3}-[\da-f]{12}/;
/** The directory has small letters, but some papers and messages show the key in capitals. */
const findRandomKey = (text: string) => RANDOM.exec(text.toLowerCase())?.[0];
/** A mobile number as some address books and chats write it, with the country code but without its plus sign. */
const WITHOUT_PLUS = new RegExp(`^55${AREA}9\\d{8}$`);
// People separate the digits of a document with blanks or punctuation, also with the dashes of text programs. Eleven digits in other
// groups than those of a CPF may be a phone number. No phone number has fourteen, so those of a CNPJ can be in any groups.
const inGroups = (lengths: number[]) =>
  new RegExp(`^${lengths.map((length) => `\\d{${length}}`).join('[\\s./\u2010-\u2015-]*')}$`);
const CPF = inGroups([3, 3, 3, 2]);
const CNPJ = inGroups(Array(14).fill(1));

const isDocument = (text: string) =>
  (CPF.test(text) && isValidCpf(onlyDigits(text))) || (CNPJ.test(text) && isValidCnpj(onlyDigits(text)));

const rules: Partial<Record<KeyType, (text: string) => boolean>> = {
  CPF_PHONE: (text) => MOBILE.test(text) && isValidCpf(text),
  CPF_CNPJ: isDocument,
  PHONE: (text) => NATIONAL_PHONE.test(text),
  RANDOM_KEY: (text) => findRandomKey(text) !== undefined && !isPixCode(text),
  // Some Pix codes look like a single long e-mail address.
  EMAIL: (text) => EMAIL.test(text) && !isPixCode(text),
  PHONE_WITH_DDI: (text) => /^\+[1-9]\d{2,15}$/.test(text),
  QR_CODE: isPixCode,
  UNKNOWN: () => true,
};

const keyTypes = Object.keys(rules) as KeyType[];

/** The first matching type. */
export const defineTypeKey = (text = '', kinds: readonly KeyType[] = keyTypes): KeyType | undefined =>
  kinds.find((kind) => rules[kind]?.(text.trim()));

/** Detects the type of a typed key. Blanks and hyphens in phone numbers are ignored if necessary. */
export function readKey(typed: string): { text: string; kind: KeyType } {
  const text = typed.trim();
  const kind = defineTypeKey(text) ?? 'UNKNOWN';
  if (kind !== 'UNKNOWN') return { text, kind };
  const stripped = text.replace(/[^\d+]/g, '').replace(WITHOUT_PLUS, '+$&');
  // A text that is formatted like a CPF is treated as one with a typing error, even if its digits could be a phone number.
  const found = /[a-z@]/i.test(text) || CPF.test(text) ? undefined : defineTypeKey(stripped);
  // If the digits are also a valid CPF, the type stays ambiguous: the phone number could be a stranger's key.
  const mayBePhone = found === 'PHONE' || found === 'PHONE_WITH_DDI' || found === 'CPF_PHONE';
  return mayBePhone ? { text: stripped, kind: found } : { text, kind };
}

/** Converts the key to the directory's format. */
export function cleanAndFormatKey(text: string, kind: KeyType): string {
  if (kind === 'CPF_CNPJ' || kind === 'CPF' || kind === 'CNPJ') return onlyDigits(text);
  if (kind === 'PHONE') return COUNTRY_CODE + onlyDigits(text).replace(/^0/, '');
  if (kind === 'PHONE_WITH_DDI') return text.replace(/[^\d+]/g, '').replace(/^\+550/, COUNTRY_CODE);
  if (kind === 'RANDOM_KEY') return findRandomKey(text) ?? text;
  // Phones begin a text with a capital, but the directory only has small letters.
  return kind === 'EMAIL' ? text.toLowerCase() : text;
}

/** Whether the text has the format of a key in the directory. */
export const isValidKeyByBacenPattern = (key: string): boolean =>
  [/^\d{11}$/, /^\d{14}$/, /^\+[1-9]\d{2,15}$/, EMAIL, RANDOM, /^[0-9]+br.gov.bcb.pix.+$/i].some((form) => form.test(key.trim()));

function inDirectory(key: string): string {
  const { text, kind } = readKey(key);
  return cleanAndFormatKey(text, kind).toLowerCase();
}

/** The bank's services may write the same key differently, for example with or without punctuation. */
export const isSameKey = (one = '', other = '') => inDirectory(one) === inDirectory(other);

const isPhone = (key: string) => key.startsWith('+');

/** Formats a key for display, such as "529.982.247-25" or "(61) 99999-9999". */
export function getKeyLabelWithoutType(key: string): string {
  if (/^\d{11}$/.test(key)) return formatCpf(key);
  if (/^\d{14}$/.test(key)) return formatCnpj(key);
  if (!isPhone(key)) return key;
  return key.startsWith(COUNTRY_CODE) ? formatPhone(key) : key;
}

export function getKeyLabelByType(kind: KeyType, key = ''): string {
  if (kind === 'CPF_CNPJ') return formatDocument(key);
  if (kind === 'PHONE') return key.includes(COUNTRY_CODE) ? formatPhone(key) : key;
  return key;
}

/** How the recipient was identified, for the instalment services. */
export function methodOfKey(key = ''): PaymentMethod {
  if (isPhone(key)) return PAYMENT_METHOD.DICT_PHONE;
  if (key.includes('@')) return PAYMENT_METHOD.DICT_EMAIL;
  return key && key.length <= 14 ? PAYMENT_METHOD.DICT_CPF_CNPJ : PAYMENT_METHOD.DICT_RANDOM;
}

/** Describes a key without showing a person's whole CPF, such as "CPF •••.982.247-••". */
export function describeKey(key: string): string {
  if (/^\d{11}$/.test(key)) return `CPF ${maskDocument(key)}`;
  if (!/^\+?\d+$/.test(key)) return key;
  return `${isPhone(key) ? 'Celular' : 'CNPJ'} ${getKeyLabelWithoutType(key)}`;
}
