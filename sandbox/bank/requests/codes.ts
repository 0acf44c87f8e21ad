import type { Bank } from '../bank';
import { dayText } from '../days';
import { refuse } from './refuse';

/** Every SMS contains the same code, so that nobody has to look it up. */
export const SMS_CODE = '112233';
const SMS_A_DAY = 5;
const TRIES = 3;
const VALID_MS = 5 * 60_000;

/** How often something has happened today. Nobody can begin that anew, as they can a login or an application. */
export const countToday = ({ records, clock }: Bank, what: string) =>
  records(`${what} on ${dayText(clock.now())}`, () => ({ times: 0 }));

/** The last code that was sent for this purpose, which also names the person. */
const lastCode = ({ records }: Bank, purpose: string) => records(`code for ${purpose}`, () => ({ tries: 0, until: 0 }));

/** Sends a code by SMS. With as many codes as they like, somebody could guess one. */
export function sendCode(bank: Bank, purpose: string): void {
  const sent = countToday(bank, `codes for ${purpose}`);
  if (sent.times >= SMS_A_DAY) {
    const advice = 'Você já pediu muitos códigos hoje. Tente de novo amanhã.';
    throw refuse(429, 'Limite de desafios atingido', { providencia: advice });
  }
  sent.times += 1;
  Object.assign(lastCode(bank, purpose), { tries: TRIES, until: bank.clock.now().getTime() + VALID_MS });
}

/** Some journeys only send the first digits. */
export function checkCode(bank: Bank, purpose: string, typed: string, length = SMS_CODE.length): void {
  const last = lastCode(bank, purpose);
  if (!last.tries || bank.clock.now().getTime() > last.until) {
    throw refuse(403, 'Este código não vale mais', { providencia: 'Peça um novo código.' });
  }
  if (typed === SMS_CODE.slice(0, length)) {
    // Whoever gets the codes may ask for more.
    countToday(bank, `codes for ${purpose}`).times = 0;
    return;
  }
  last.tries -= 1;
  throw refuse(403, 'Código incorreto', {
    providencia: last.tries ? 'Confira a última mensagem que você recebeu.' : 'Peça um novo código.',
  });
}
