import { isSignedByTwo } from '../asking';
import { refuse } from './refuse';

const TRIES = 3;

export interface Password {
  text: string;
  /** The number of wrong attempts since the last correct one. */
  wrong: number;
}

/** By number of digits. The account password has eight; the other two are only used by some services. */
export type Passwords = Record<8 | 6 | 4, Password>;

export const newPasswords = (eight: string, six: string, four: string): Passwords => ({
  8: { text: eight, wrong: 0 },
  6: { text: six, wrong: 0 },
  4: { text: four, wrong: 0 },
});

export const blockPassword = (password: Password) => {
  password.wrong = TRIES;
};

/**
 * The number of digits shows which password was typed. What two users have signed was checked when each of them did so: since then,
 * the first one may have changed the password.
 */
export function checkPassword(passwords: Passwords, typed: string): void {
  if (isSignedByTwo()) return;
  const password = passwords[typed.length as 8] ?? passwords[8];
  if (password.wrong >= TRIES) throw refuse(403, 'Senha bloqueada', { providencia: 'Desbloqueie sua senha para continuar.' });
  // Some services receive the password as a number, which has no leading zeros.
  if (password.text === typed.padStart(password.text.length, '0')) {
    password.wrong = 0;
    return;
  }
  password.wrong += 1;
  const left = TRIES - password.wrong;
  if (!left) throw refuse(403, 'Senha bloqueada', { providencia: 'Você errou a senha três vezes seguidas.' });
  throw refuse(403, 'Senha incorreta', { providencia: `Você ainda tem ${left === 1 ? 'uma tentativa' : `${left} tentativas`}.` });
}
