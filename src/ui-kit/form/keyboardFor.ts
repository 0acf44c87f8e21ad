/*
 * Maps each mask type to React Native input props; a missing type gets those of `no-mask`, which
 * are empty.
 */
import type { TextInputProps } from 'react-native';
import { type FieldType, keyboards as shared } from '@/design-system/masks';

const { digits, checkDigit, email } = shared;
const secret: TextInputProps = { autoCapitalize: 'none', autoCorrect: false, autoComplete: 'off' };

/**
 * In the password entries `secret` is spread last, so its settings win over those of `digits`.
 */
const keyboards: Record<FieldType, TextInputProps> = {
  money: digits,
  decimal: digits,
  'only-numbers': digits,
  'no-mask': {},
  cpf: digits,
  cnpj: digits,
  cpfcnpj: digits,
  'cel-phone': digits,
  phone: digits,
  email,
  password: { ...digits, ...secret },
  password4: { ...digits, ...secret },
  password6: { ...digits, ...secret },
  textpassword: secret,
  conta: checkDigit,
  agencia: checkDigit,
};

/** The keyboard for a type of field, and whether it may correct the text. */
export const keyboardFor = (type: FieldType = 'no-mask') => keyboards[type] ?? {};

/**
 * Derived from `autoComplete`, so turning that off for another type would make it count as secret
 * too.
 */
export const isSecret = (type?: FieldType) => keyboardFor(type).autoComplete === 'off';
