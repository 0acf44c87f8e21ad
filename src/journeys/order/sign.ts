import { passGate } from '@/core/authorisation';
import type { KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { currentLogin, KovUser, takeSecret } from '@/core/user';
import { askSecret, type SecretQuestion } from './askSecret';
import { type Ending, GIVEN_UP, isWrongPassword } from './ending';
import { order, type Telling } from './order';
import { type ChallengeReason, type DeviceProof, PasswordChallengeWarning, proveDevice } from './proveDevice';
import type { SecretFieldHandle } from './SecretField';
import { onlyFor, reveal } from './secret';
import type { Order } from './settle';

interface Signature<A, P> extends Omit<Order<A, P>, 'send'>, Telling, Partial<SecretQuestion> {
  title: string;
  /** A password that was typed on the screen itself, and its field. Without it a sheet asks for the password. */
  typed?: { secret: string; field: SecretFieldHandle | null };
  /** False for what an unreleased phone may do too. */
  checksDevice?: boolean;
  /** For operations that the bank takes only from the customer's own phone. */
  challenge?: ChallengeReason;
  /**
   * Sends the operation with the password that signs it. Most operations take it as their second argument,
   * `(password) => pay(draft, password)`, others in the body: `(senhaConta) => pay({ ...draft, senhaConta })`.
   * `ready` holds what `prepare` gave and, after a challenge, the proof of the phone.
   */
  send(password: string, ready: P & DeviceProof): Promise<A>;
}

/** An `order` that the customer signs with a password. A wrong one is asked for again. */
export async function sign<A extends {}, P extends object = object>(signature: Signature<A, P>): Promise<Ending<A>> {
  const { typed, checksDevice = true } = signature;
  const login = currentLogin();
  const mayGoOn = !checksDevice || (await passGate(KovNavigation.navigation?.navigate));
  if (!mayGoOn || login.isOver) {
    takeSecret(typed?.secret ?? '');
    return GIVEN_UP;
  }
  const secret = typed?.secret ?? (await askPassword(signature));
  if (!secret) return GIVEN_UP;

  const ending = await onlyFor(secret, orderWith(secret, signature));
  if (ending.kind !== 'refused' || !isWrongPassword(ending.error)) return ending;
  // The bank has done nothing, so the same order may be signed again.
  const refusal = wordsOf(ending.error);
  if (!typed) return sign({ ...signature, checksDevice: false, refusal });
  typed.field?.refuse(refusal);
  return ending;
}

function orderWith<A extends {}, P extends object>(secret: string, signature: Signature<A, P>) {
  const { challenge, prepare, send, tell } = signature;
  return order<A, P & DeviceProof>({
    waitingText: challenge && PasswordChallengeWarning,
    ...signature,
    prepare: async () => ({ ...((await prepare?.()) as P), ...(challenge && (await proveDevice(challenge))) }),
    send: (ready) => send(reveal(secret), ready),
    tell: (refusal) => isWrongPassword(refusal) || tell?.(refusal) === true,
  });
}

const wordsOf = ({ title, subject }: KovError) => [title, subject].filter(Boolean).join('. ');

/** People sign with the password they log in with, companies with that of their account. */
export const passwordLength = () => (KovUser.isPJ() ? 6 : 8);

function askPassword(question: Partial<SecretQuestion> & { title: string }) {
  const {
    title,
    text,
    length = passwordLength(),
    label = `Senha de ${length} dígitos`,
    alphanumeric,
    confirm,
    refusal,
  } = question;
  return askSecret({ title, text, length, label, alphanumeric, confirm, refusal });
}
