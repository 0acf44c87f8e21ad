/** The secrets that a customer shares with the bank. */
export const PasswordType = {
  FourDigits: '4digits',
  SixDigits: '6digits',
  /** The account's password, which the login asks for. */
  EightDigits: '8digits',
  Syllabic: 'syllabic',
} as const;
export type PasswordType = (typeof PasswordType)[keyof typeof PasswordType];
