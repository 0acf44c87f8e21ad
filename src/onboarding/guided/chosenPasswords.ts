import { KovError } from '@/core/errors';
import { holdSecret, readSecret, takeSecret } from '@/core/user';

export type PasswordLength = 6 | 8;

const handleOf = (length: PasswordLength) => `chosen password of ${length}`;

/**
 * Keeps the new account's passwords in memory while the customer reads the terms, so that they don't pass through routes or
 * screens.
 */
export const chosenPasswords = {
  keep: (length: PasswordLength, password: string) => holdSecret(handleOf(length), password),
  /** Not everybody chooses both. */
  find: (length: PasswordLength) => readSecret(handleOf(length)),
  read(length: PasswordLength): string {
    const password = chosenPasswords.find(length);
    if (!password) throw new KovError('Volte e crie suas senhas de novo para continuar.', { nothingDone: true });
    return password;
  },
  forget() {
    takeSecret(handleOf(6));
    takeSecret(handleOf(8));
  },
};
