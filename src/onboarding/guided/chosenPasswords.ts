import { KovError } from '@/core/errors';
import { holdSecret, readSecret, takeSecret } from '@/core/user';

export type PasswordLength = 6 | 8;

const handleOf = (length: PasswordLength) => `chosen password of ${length}`;

/** The new account's passwords wait here while the terms are read. No route and no screen holds them. */
export const chosenPasswords = {
  keep: (length: PasswordLength, password: string) => holdSecret(handleOf(length), password),
  read(length: PasswordLength): string {
    const password = readSecret(handleOf(length));
    if (!password) throw new KovError('Volte e crie suas senhas de novo para continuar.');
    return password;
  },
  forget() {
    takeSecret(handleOf(6));
    takeSecret(handleOf(8));
  },
};
