import { Platform, type TextInputProps } from 'react-native';

/**
 * For number plates and bank codes. The keyboard types the capitals itself, because on Android, letters that the field changes
 * while a word is being typed can appear twice.
 */
const capitals = { autoCapitalize: 'characters', autoCorrect: false } satisfies TextInputProps;

/** Which keyboard opens, and whether it may correct the text. */
export const keyboards = {
  /** Names, addresses and the like. iPhones would replace those that they don't know, other phones only suggest words. */
  words: Platform.OS === 'ios' ? { autoCorrect: false } : {},
  capitals,
  digits: { keyboardType: 'number-pad' },
  /** For numbers that begin with a plus sign. */
  foreignPhone: { keyboardType: 'phone-pad' },
  decimal: { keyboardType: 'decimal-pad' },
  /** The check digit of an account can be an X. */
  checkDigit: { ...capitals, keyboardType: Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'default' },
  email: { keyboardType: 'email-address', autoCapitalize: 'none', autoCorrect: false },
  /** For codes in which capitals matter. */
  verbatim: { autoCapitalize: 'none', autoCorrect: false },
} satisfies Record<string, TextInputProps>;
