import { createElement } from 'react';
import { passGate } from '@/core/authorisation';
import { KovError, wrongPasswordText } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { currentLogin, KovUser, takeSecret } from '@/core/user';
import { labelOf, type Movement } from '../movement/movement';
import { askSecret, type SecretQuestion } from '../secret/askSecret';
import { onlyFor, refuseSecret, reveal } from '../secret/secret';
import { type Done, type Ending, GIVEN_UP, isWrongPassword } from './ending';
import { doneIn, endingOf, type Telling, tellIncomplete } from './order';
import { type DeviceChallenge, type DeviceProof, PasswordChallengeWarning, proveDevice } from './proveDevice';
import { ShortageNote } from './ShortageNote';
import type { Order } from './settle';

interface Signature<A, P> extends Omit<Order<A, P>, 'send' | 'about'>, Telling, Partial<Omit<SecretQuestion, 'title'>> {
  /** Says what is signed. If it moves money, pass the movement: without its amount, nothing is signed. */
  title: Movement | string;
  /** The password, if it was typed on the screen itself. Otherwise a sheet asks for it. */
  typed?: string;
  /** False for operations that are allowed on phones that the bank hasn't released. */
  checksDevice?: boolean;
  /** Set it if the bank accepts the operation only from the customer's own phone. */
  challenge?: DeviceChallenge;
  /**
   * Sends the operation with the password. Most operations take it as second argument, `(password) => pay(draft, password)`,
   * others in the body, `(senhaConta) => pay({ ...draft, senhaConta })`. `ready` contains the result of `prepare` and, with a
   * `challenge`, the proof of the phone.
   */
  send(password: string, ready: P & DeviceProof): Promise<A>;
}

/** Money must never move twice, so an order whose title is a movement needs an `id` or a `lookUp`. */
export type MovesOnce = { title: string } | { id: object } | { lookUp: object };

/** An `order` that needs the customer's password. If the password is wrong, the customer is asked again. */
export async function sign<A extends {}, P extends object = object>(
  signature: Signature<A, P> & MovesOnce,
): Promise<Done<A> | undefined> {
  return doneIn(await endingOfSigned(signature), signature);
}

async function endingOfSigned<A extends {}, P extends object>(signature: Signature<A, P>): Promise<Ending<A>> {
  const { title, typed, checksDevice = true } = signature;
  const login = currentLogin();
  const mayGoOn = !tellIncomplete(title) && (!checksDevice || (await passGate(KovNavigation.navigation?.navigate)));
  if (!mayGoOn || login.isOver) {
    takeSecret(typed ?? '');
    return GIVEN_UP;
  }
  const secret = typed ?? (await askPassword(signature));
  if (!secret) return GIVEN_UP;

  const ending = await onlyFor(secret, orderWith(secret, signature));
  if (ending.kind !== 'refused' || !isWrongPassword(ending.error)) return ending;
  // The order was refused because of the password, so it is safe to send it again.
  const refusal = wrongPasswordText(ending.error);
  if (!typed) return endingOfSigned({ ...signature, checksDevice: false, refusal });
  refuseSecret(typed, refusal);
  return ending;
}

function orderWith<A extends {}, P extends object>(secret: string, signature: Signature<A, P>) {
  const { challenge, prepare, send, tell } = signature;
  return endingOf<A, P & DeviceProof>({
    waitingText: challenge && PasswordChallengeWarning,
    ...signature,
    about: signature.title,
    prepare: async () => ({ ...((await prepare?.()) as P), ...(challenge && (await proveDevice(challenge))) }),
    send: (ready) => send(reveal(secret), ready).catch(withPasswordWords),
    tell: (refusal) => isWrongPassword(refusal) || tell?.(refusal) === true,
  });
}

/** Some servers only send this code for a wrong password, and no text that says so. */
const PASSWORD_CODE_ERROR = 'M410-001';
const ERROR_PASSWORD_TITLE = 'A senha informada não confere';
const ERROR_PASSWORD_LABEL = 'Verifique a senha informada e tente novamente. Tentativas incorretas podem bloquear sua senha.';

function withPasswordWords(failure: unknown): never {
  const isWrong = failure instanceof KovError && `${failure.codigoMensagem} ${failure.message}`.includes(PASSWORD_CODE_ERROR);
  if (!isWrong) throw failure;
  throw new KovError(`${ERROR_PASSWORD_TITLE}. ${ERROR_PASSWORD_LABEL}`, {
    title: ERROR_PASSWORD_TITLE,
    subject: ERROR_PASSWORD_LABEL,
  });
}

/** Persons use their login password, companies that of their account. */
export const passwordLength = () => (KovUser.isPJ() ? 6 : 8);
/** A company's user signs some contracts with the login password of the key, which may contain letters. */
const mayHaveLetters = (length: number) => KovUser.isPJ() && length === 8;

function askPassword(question: Pick<Signature<unknown, unknown>, 'title' | keyof SecretQuestion>) {
  const {
    title,
    text,
    length = passwordLength(),
    label = `Senha de ${length} dígitos`,
    alphanumeric = mayHaveLetters(length),
    confirm,
    refusal,
  } = question;
  const note = typeof title !== 'string' && createElement(ShortageNote, title);
  return askSecret({ title: labelOf(title), text, note, length, label, alphanumeric, confirm, refusal });
}
