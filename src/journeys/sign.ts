import { passGate } from '@/core/authorisation';
import type { KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { kit } from '@/core/ports';
import { askSecret, type SecretQuestion } from './askSecret';
import { reveal } from './secret';

interface Signature<A> extends Partial<SecretQuestion> {
  title: string;
  /** False for what an unreleased phone may do too. */
  checksDevice?: boolean;
  /** Sends the operation with the password that signs it: `(password) => pay(draft, password)`. */
  send(password: string): Promise<A>;
}

const WRONG_PASSWORD = 'Senha incorreta';

/**
 * Lets the customer sign an operation, and sends it once. Gives the bank's answer for the result screen,
 * or nothing when the customer gave up or has been told what went wrong.
 */
export async function sign<A>({ send, checksDevice = true, ...question }: Signature<A>): Promise<A | undefined> {
  if (checksDevice && !(await passGate(KovNavigation.navigation?.navigate))) return undefined;
  const secret = await askSecret({ label: `Senha de ${question.length ?? 8} dígitos`, length: 8, ...question });
  if (!secret) return undefined;

  const { KovReinforcementAnimation } = await import('@/ui-kit/overlays/KovReinforcementAnimation');
  const end = (succeeded: boolean) => new Promise<void>((resolve) => KovReinforcementAnimation.hide(succeeded, resolve));
  KovReinforcementAnimation.show();
  try {
    const answer = await send(reveal(secret));
    await end(true);
    return answer;
  } catch (failure) {
    const error = failure as KovError;
    await end(false);
    if (error.title?.includes(WRONG_PASSWORD)) {
      // The bank has done nothing, so the same operation may be signed again.
      return sign({ send, checksDevice: false, ...question, refusal: [error.title, error.subject].filter(Boolean).join('. ') });
    }
    kit().KovAlert.alert(error, 'ERROR', undefined, error.outcomeUnknown ? goHome : undefined);
    return undefined;
  }
}

/** Nobody knows what the bank did. The home shows it; the screen that sent the operation must not send it again. */
const goHome = () => KovNavigation.navigation?.navigate('HomeTabContainer');
