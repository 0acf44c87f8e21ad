import { isSignedByTwo } from '../asking';
import { refuse } from './refuse';

const TRIES = 3;
const WHERE = 'em “Senhas”, no menu “Segurança”.';

/**
 * Sessions and logins by fingerprint last as long as the password that has opened them. So whenever it's blocked or replaced, another object
 * takes its place.
 */
export interface Password {
  text: string;
  /** The number of wrong attempts since the last correct one. */
  wrong: number;
  /**
   * A new password that the customer has to confirm at a cash machine. Until then, the former one is valid. Nobody can go to a cash
   * machine here, so the bank supposes that whoever uses the new one has been there.
   */
  next?: string;
  /** Somebody else may know it, so it can't be unblocked, only replaced. */
  isExposed?: boolean;
}

/** By number of digits. The account password has eight; the other two are only used by some services. */
export type Passwords = Record<8 | 6 | 4, Password>;

export const newPasswords = (eight: string, six: string, four: string): Passwords => ({
  8: { text: eight, wrong: 0 },
  6: { text: six, wrong: 0 },
  4: { text: four, wrong: 0 },
});

const GUESSED = ['01234567890', '09876543210'];
export const isEasyToGuess = (password: string) => /^(.)\1+$/.test(password) || GUESSED.some((row) => row.includes(password));

/** For every password that a customer chooses, wherever that is. */
export function checkNewPassword(password: string, repeated = password): void {
  if (password !== repeated) throw refuse(422, 'As senhas são diferentes');
  if (!isEasyToGuess(password)) return;
  throw refuse(422, 'Esta senha é fácil de adivinhar', { providencia: 'Evite sequências e números repetidos.' });
}

export function blockPassword(passwords: Passwords, length: keyof Passwords) {
  passwords[length] = { ...passwords[length], wrong: TRIES };
}

/** After a fraud. */
export function revokePassword(passwords: Passwords, length: keyof Passwords) {
  blockPassword(passwords, length);
  passwords[length].isExposed = true;
}

/**
 * Without a `length`, customers may type the password with six digits or the one with eight. The one with four has to be asked for: others
 * can see it in shops, so it must open nothing else. What two users have signed was checked when each of them did so: since then, the first
 * one may have changed the password.
 */
export function checkPassword(passwords: Passwords, typed: string, length: keyof Passwords = typed.length === 6 ? 6 : 8): void {
  if (isSignedByTwo()) return;
  // Some services receive the password as a number, which has no leading zeros.
  const digits = typed.padStart(length, '0');
  if (passwords[length].next === digits) passwords[length] = { text: digits, wrong: 0 };
  const password = passwords[length];
  if (password.wrong >= TRIES) {
    throw refuse(403, 'Senha bloqueada', { providencia: `${password.isExposed ? 'Crie outra' : 'Desbloqueie-a'} ${WHERE}` });
  }
  if (password.text === digits) {
    password.wrong = 0;
    return;
  }
  password.wrong += 1;
  const left = TRIES - password.wrong;
  if (!left) {
    blockPassword(passwords, length);
    throw refuse(403, 'Senha bloqueada', { providencia: `Você errou três vezes seguidas. Desbloqueie-a ${WHERE}` });
  }
  throw refuse(403, 'Senha incorreta', { providencia: `Você ainda tem ${left === 1 ? 'uma tentativa' : `${left} tentativas`}.` });
}
