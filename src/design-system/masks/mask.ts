import { isValidCnpj, isValidCpf, onlyDigits } from '@/core/text';
import { maskTexts } from '../translations/shared';
import { amountMask } from './amount';
import { patternMask } from './pattern';

/** Converts between the typed text and the displayed one. */
export interface MaskCore {
  /** `shown` is the text in the field before the change. Amounts need it to recognise a paste. */
  format(text: string, shown?: string): string;
  raw(text: string): string;
  /** Length of a complete text as displayed. Infinite if there is no limit. */
  maxLength: number;
  /** Whether the typed or pasted text contains more than `format` keeps. What remains could be somebody else's number. */
  isTooLong?(text: string): boolean;
  /** Returns the error text, or "" if there is none. An empty text is always valid. */
  error(text: string): string;
}

export type FieldType =
  | 'money'
  | 'decimal'
  | 'only-numbers'
  | 'no-mask'
  | 'cpf'
  | 'cnpj'
  | 'cpfcnpj'
  | 'cel-phone'
  | 'phone'
  | 'email'
  | 'password'
  | 'password4'
  | 'password6'
  | 'textpassword'
  | 'conta'
  | 'agencia';

export interface MaskOptions {
  /** For amounts. */
  precision?: number;
  unit?: string;
  separator?: string;
  delimiter?: string;
  /** For phone numbers. */
  withDDD?: boolean;
  dddMask?: string;
  only9Digits?: boolean;
}

const CPF = '999.999.999-99';
const CNPJ = '99.999.999/9999-99';
const MAX_EMAIL_LENGTH = 320;

const plain = (raw: (text: string) => string, maxLength: number, error: (text: string) => string = () => ''): MaskCore => ({
  maxLength,
  raw,
  format: raw,
  error: (text) => (text === '' ? '' : error(text)),
});

const free = plain((text) => text, Number.POSITIVE_INFINITY);

export const cpfError = (digits: string) => (isValidCpf(digits) ? '' : maskTexts.error.cpf);
export const cnpjError = (digits: string) => (isValidCnpj(digits) ? '' : maskTexts.error.cnpj);
const emailError = (text: string) => (/^[^\s@<>]+@([^\s@<>.]+\.)+[^\s@<>.]{2,}$/.test(text) ? '' : maskTexts.error.email);

const password = (length: number, refused = /\D/g) =>
  plain(
    (text) => text.replace(refused, '').slice(0, length),
    length,
    (text) => (text.length === length ? '' : `A senha tem ${length} dígitos`),
  );

/** A branch or account number ends in its check digit, which can be an X. */
function numberWithCheckDigit(maxLength: number, name: string): MaskCore {
  function read(text: string) {
    const typed = text.replace(/[^a-z\d]+$/i, '');
    const digits = onlyDigits(typed);
    const letter = (/(?:^|[\d\s-])([a-z])$/i.exec(typed)?.[1] ?? '').toUpperCase();
    // "58120-P" keeps its letter and gets an error. Without it, the number would be that of account 5812-0.
    return (digits + (digits || letter === 'X' ? letter : '')).replace(/^0+(?=.)/, '');
  }
  const raw = (text: string) => read(text).slice(0, maxLength - 1);
  return {
    maxLength,
    raw,
    format: (text) => raw(text).replace(/(.)(.)$/, '$1-$2'),
    isTooLong: (text) => read(text).length >= maxLength,
    error(text) {
      if (raw(text).length === 1) return `Informe ${name} com o dígito`;
      return /[^\dX]/.test(raw(text)) ? 'O dígito é um número ou X' : '';
    },
  };
}

/**
 * The digits of a Brazilian number. Numbers from the address book often start with the country code, or with a zero before the
 * area code. A foreign number is refused, because its first eleven digits could be somebody else's.
 */
function readPhone(text: string): string | undefined {
  const digits = onlyDigits(text);
  const national = /^\s*(\+|00)/.test(text) ? /^(?:00)?55(.*)/.exec(digits)?.[1] : digits.replace(/^55(?=\d{11}$)/, '');
  return national?.replace(/^0(?=[1-9]\d{9})/, '');
}

/** Area codes contain no zero, and nine digits are a mobile number, which starts with a 9. */
const PHONE = /^([1-9]{2})?(9\d{8}|[2-9]\d{7})$/;

function phone({ withDDD = true, dddMask = '(99) ', only9Digits = false }: MaskOptions): MaskCore {
  const ddd = withDDD ? dddMask : '';
  const patterns = only9Digits ? [`${ddd}99999-9999`] : [`${ddd}9999-9999`, `${ddd}99999-9999`];
  const shortest = onlyDigits(patterns[0]).length;
  const withArea = only9Digits ? 'Informe o DDD e os 9 dígitos do celular' : 'Informe o telefone com DDD';
  const incomplete = withDDD ? withArea : 'Informe o telefone completo';
  return patternMask(patterns, {
    check: (digits) => (digits.length < shortest ? incomplete : PHONE.test(digits) ? '' : 'Confira o telefone'),
    read: readPhone,
  });
}

const masks: Record<FieldType, (options: MaskOptions) => MaskCore> = {
  money: (options) => amountMask({ unit: 'R$ ', ...options }),
  decimal: amountMask,
  'only-numbers': () => plain(onlyDigits, Number.POSITIVE_INFINITY),
  'no-mask': () => free,
  cpf: () => patternMask([CPF], { check: cpfError }),
  cnpj: () => patternMask([CNPJ], { check: cnpjError }),
  cpfcnpj: () => patternMask([CPF, CNPJ], { check: (digits) => (digits.length > 11 ? cnpjError(digits) : cpfError(digits)) }),
  'cel-phone': phone,
  phone,
  email: () => plain((text) => text.trim().slice(0, MAX_EMAIL_LENGTH), MAX_EMAIL_LENGTH, emailError),
  password: () => password(8),
  password4: () => password(4),
  password6: () => password(6),
  textpassword: () => password(8, /[^a-z\d]/gi),
  // Twenty digits, as in Pix. Some banks put a code for the kind of account before the number.
  conta: () => numberWithCheckDigit(21, 'a conta'),
  agencia: () => numberWithCheckDigit(6, 'a agência'),
};

/** With an unknown type, the text stays as it was typed. */
export const maskFor = (type?: FieldType, options: MaskOptions = {}): MaskCore => masks[type ?? 'no-mask']?.(options) ?? free;
