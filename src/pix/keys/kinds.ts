import { AccessibilityUtil } from '@/core/device';
import { getKeyLabelWithoutType } from '../shared/key';
import type { KeyRecord } from './operations';

/** Types of keys, by the directory's codes. */
export const KEY_KINDS = {
  CPF: { value: 'CPF', label: 'CPF', iconName: 'user-information' },
  CNPJ: { value: 'CNPJ', label: 'CNPJ', iconName: 'building' },
  TELEFONE: { value: 'TELEFONE', label: 'Celular', iconName: 'mobile-phone' },
  EMAIL: { value: 'EMAIL', label: 'E-mail', iconName: 'email-envelope' },
  EVP: { value: 'EVP', label: 'Chave aleatória', iconName: 'key' },
} as const;
export type KeyKind = (typeof KEY_KINDS)[keyof typeof KEY_KINDS];

export const textOf = ({ codigoIdentificadorUnicoContaBancoCentralBrasil: text = '' }: KeyRecord) => text;

/** Detects the type by the key's format. */
export function kindOf(key: KeyRecord): KeyKind {
  const text = textOf(key);
  if (text.includes('@')) return KEY_KINDS.EMAIL;
  if (text.startsWith('+')) return KEY_KINDS.TELEFONE;
  if (/^\d{11}$/.test(text)) return KEY_KINDS.CPF;
  return /^\d{14}$/.test(text) ? KEY_KINDS.CNPJ : KEY_KINDS.EVP;
}

/** Whether the owner has to confirm the key with a code. */
export const needsCode = (key: KeyRecord) => kindOf(key) === KEY_KINDS.EMAIL || kindOf(key) === KEY_KINDS.TELEFONE;

/** Formats a key for display. A name that is the same as the type is ignored, because it couldn't distinguish two random keys. */
export function formatMaskKey(key: KeyRecord): string {
  const name = key.nomeEnderecoVirtualPagamento;
  return getKeyLabelWithoutType(name && name !== kindOf(key).label ? name : textOf(key));
}

/** Allows a line break before the domain of an e-mail address. */
export const showKeyInRow = (key: KeyRecord) => formatMaskKey(key).replace('@', '\u200b@');

/**
 * Labels for screen readers, in which documents and account numbers are read digit by digit. Without a screen reader there is no
 * label, because voice control needs the visible text.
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
