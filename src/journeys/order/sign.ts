import { passGate } from '@/core/authorisation';
import { type KovError, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { kit } from '@/core/ports';
import { KovUser, takeSecret } from '@/core/user';
import { alertError } from '../task/run';
import { askSecret, type SecretQuestion } from './askSecret';
import { type ChallengeReason, type DeviceProof, PasswordChallengeWarning, proveDevice } from './proveDevice';
import { reinforced } from './reinforced';
import type { SecretFieldHandle } from './SecretField';
import { onlyFor, reveal } from './secret';

interface Signature<A> extends Partial<SecretQuestion> {
  title: string;
  /** A password that was typed on the screen itself, and its field. Without it a sheet asks for the password. */
  typed?: { secret: string; field: SecretFieldHandle | null };
  /** False for what an unreleased phone may do too. */
  checksDevice?: boolean;
  /** For operations that the bank takes only from the customer's own phone. */
  challenge?: ChallengeReason;
  /** False where a screen of its own says how it went, also when that isn't certain yet. */
  showsEnding?: boolean;
  /**
   * Sends the operation with the password that signs it. Most operations take it as their second argument,
   * `(password) => pay(draft, password)`, others in the body: `(senhaConta) => pay({ ...draft, senhaConta })`.
   */
  send(password: string, proof: DeviceProof): Promise<A>;
  /** Tells the customer of a refusal that needs more than an alert. False leaves it to the alert. */
  tell?(refusal: KovError): boolean;
}

const WRONG_PASSWORD = 'Senha incorreta';

/**
 * Lets the customer sign an operation, and sends it once. Gives the bank's answer for the result screen,
 * or nothing when the customer gave up or has been told what went wrong.
 */
export async function sign<A>(signature: Signature<A>): Promise<A | undefined> {
  const { typed, checksDevice = true, challenge, showsEnding, send, tell, ...question } = signature;
  if (checksDevice && !(await passGate(KovNavigation.navigation?.navigate))) {
    takeSecret(typed?.secret ?? '');
    return undefined;
  }
  const secret = typed?.secret ?? (await askPassword(question));
  return secret ? onlyFor(secret, confirm(signature, secret)) : undefined;
}

async function confirm<A>(signature: Signature<A>, secret: string): Promise<A | undefined> {
  const { typed, challenge, showsEnding, send, tell } = signature;
  const deliver = async () => {
    const proof = challenge ? await proveDevice(challenge) : {};
    return send(reveal(secret), proof);
  };
  try {
    return await reinforced(deliver, { message: challenge && PasswordChallengeWarning, showsEnding });
  } catch (failure) {
    const error = failure as KovError;
    if (error.title?.includes(WRONG_PASSWORD)) {
      const refusal = [error.title, error.subject].filter(Boolean).join('. ');
      // The bank has done nothing, so the same operation may be signed again.
      if (!typed) return sign({ ...signature, checksDevice: false, refusal });
      typed.field?.refuse(refusal);
    } else if (error.outcomeUnknown) {
      kit().KovAlert.alert(UNKNOWN_OUTCOME_MESSAGE, 'ERROR', undefined, leave);
    } else if (!tell?.(error)) {
      alertError(error);
    }
    return undefined;
  }
}

/** People sign with the password they log in with, companies with that of their account. */
export const passwordLength = () => (KovUser.isPJ() ? 6 : 8);

function askPassword(question: Partial<SecretQuestion> & { title: string }) {
  const { length = passwordLength() } = question;
  return askSecret({ label: `Senha de ${length} dígitos`, ...question, length });
}

/** Nobody knows what the bank did. The home shows it; the screen that sent the operation must not send it again. */
function leave() {
  const { navigation } = KovNavigation;
  if (KovUser.isUserLoggedIn()) navigation?.navigate('HomeTabContainer');
  else navigation?.popToTop();
}
