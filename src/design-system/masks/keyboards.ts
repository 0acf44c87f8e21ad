import { Platform, type TextInputProps } from 'react-native';

/** Which keyboard opens, and whether it may correct the text. */
export const keyboards = {
  digits: { keyboardType: 'number-pad' },
  /** The check digit of an account can be an X. */
  checkDigit: {
    keyboardType: Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'default',
    autoCapitalize: 'characters',
    autoCorrect: false,
  },
  email: { keyboardType: 'email-address', autoCapitalize: 'none', autoCorrect: false },
  verbatim: { autoCapitalize: 'none', autoCorrect: false },
} satisfies Record<string, TextInputProps>;
