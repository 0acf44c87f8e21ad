import { Platform, type TextInputProps } from 'react-native';

/** What the phone offers for typing, and what it may do with the text. */
export const keyboards = {
  digits: { keyboardType: 'number-pad' },
  /** The last digit of an account can be an X. */
  checkDigit: {
    keyboardType: Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'default',
    autoCapitalize: 'characters',
    autoCorrect: false,
  },
  email: { keyboardType: 'email-address', autoCapitalize: 'none', autoCorrect: false },
} satisfies Record<string, TextInputProps>;
