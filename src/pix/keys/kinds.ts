import { AccessibilityUtil } from '@/core/device';
import { getKeyLabelWithoutType } from '../shared/key';
import type { KeyRecord } from './operations';

/** The kinds of keys by the directory's codes. */
export const KEY_TYPES = {
  CPF: { value: 'CPF', label: 'CPF', iconName: 'user-information' },
  CNPJ: { value: 'CNPJ', label: 'CNPJ', iconName: 'building' },
  TELEFONE: { value: 'TELEFONE', label: 'Celular', iconName: 'mobile-phone' },
  EMAIL: { value: 'EMAIL', label: 'E-mail', iconName: 'email-envelope' },
  EVP: { value: 'EVP', label: 'Chave aleatória', iconName: 'key' },
} as const;
export type KeyKind = (typeof KEY_TYPES)[keyof typeof KEY_TYPES];

export const textOf = (key: KeyRecord) => key.codigoIdentificadorUnicoContaBancoCentralBrasil ?? '';

/** The directory's form of a key shows its kind. */
export function kindOf(key: KeyRecord): KeyKind {
  const text = textOf(key);
  if (text.includes('@')) return KEY_TYPES.EMAIL;
  if (text.startsWith('+')) return KEY_TYPES.TELEFONE;
  if (/^\d{11}$/.test(text)) return KEY_TYPES.CPF;
  return /^\d{14}$/.test(text) ? KEY_TYPES.CNPJ : KEY_TYPES.EVP;
}

/** Its owner proves by a code to possess it. */
export const needsCode = (key: KeyRecord) => kindOf(key) === KEY_TYPES.EMAIL || kindOf(key) === KEY_TYPES.TELEFONE;

/** As the customer reads it. A name that only repeats the kind wouldn't tell two random keys apart. */
export function formatMaskKey(key: KeyRecord): string {
  const name = key.nomeEnderecoVirtualPagamento;
  return getKeyLabelWithoutType(name && name !== kindOf(key).label ? name : textOf(key));
}

/** For a narrow row: a long address breaks before its domain, not within it. */
export const showKeyInRow = (key: KeyRecord) => formatMaskKey(key).replace('@', '\u200b@');

/**
 * A screen reader would say a document or an account as one huge number. Without one there is no such label: voice control
 * finds a row by the text that it shows.
 */
export const spelledOut = (...texts: (string | undefined)[]) =>
  AccessibilityUtil.isScreenReaderEnabled()
    ? texts
        .filter(Boolean)
        .join(', ')
        .replace(/\d(?=\d)/g, '$& ')
    : undefined;

export const getKeyAccessibilityText = (key: KeyRecord, state?: string) =>
  spelledOut(kindOf(key).label, formatMaskKey(key), state);
