/** The secrets that a customer shares with the bank. */
export const PasswordType = {
  FourDigits: '4digits',
  SixDigits: '6digits',
  /** The account's password, which the login asks for. */
  EightDigits: '8digits',
  Syllabic: 'syllabic',
} as const;
export type PasswordType = (typeof PasswordType)[keyof typeof PasswordType];

/** What a secret is good for. */
export const PasswordKind = {
  AccessPassword: 'accesspassword',
  TransactionalPassword: 'transactionalpassword',
  AccessCode: 'accesscode',
} as const;
export type PasswordKind = (typeof PasswordKind)[keyof typeof PasswordKind];
