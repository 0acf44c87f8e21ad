/** Types of passwords. */
export const PasswordType = {
  FourDigits: '4digits',
  SixDigits: '6digits',
  /** The account's login password. */
  EightDigits: '8digits',
  Syllabic: 'syllabic',
} as const;
export type PasswordType = (typeof PasswordType)[keyof typeof PasswordType];
