import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { fetchAnswer, orFailure } from '@/core/query';
import { ask } from '@/journeys/asking/ask';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { run } from '@/journeys/task/run';
import { validateICVMRequest } from './operations';

export interface RegistrationCheck {
  /** What the registration is needed for, for example "a assessoria". */
  module: string;
  /** Called if the customer doesn't update the registration. */
  goBackAction?(): void;
}

const UNCHECKED = 'Não foi possível verificar seu cadastro';

/** The bank may also say with a refusal that the registration isn't in order. */
async function validate(): Promise<{ isInOrder: boolean; refusal?: Error }> {
  const { data, failure } = await orFailure(validateICVMRequest());
  if (failure && !isRefusedQuestion(failure)) throw failure;
  return data ?? { isInOrder: false, refusal: failure };
}

/** Returns undefined if the check fails and the customer doesn't want to try again. */
const checkNow = () =>
  new Promise<Awaited<ReturnType<typeof validate>> | undefined>((resolve) => {
    async function check() {
      const answer = await run(() => fetchAnswer(validate), { title: UNCHECKED, again: check, leave: () => resolve(undefined) });
      if (answer) resolve(answer);
    }
    void check();
  });

/** Resolves when the customer has returned to the previous screen, whether or not anything was saved. */
export const updateRegistration = (navigation: Navigation) =>
  new Promise<void>((resolve) => {
    const stop = navigation.addListener('focus', () => {
      stop();
      resolve();
    });
    navigation.push('ICVMDetail');
  });

async function offerUpdate(navigation: Navigation, { module }: RegistrationCheck, refusal?: Error): Promise<boolean> {
  const agrees = await ask({
    icon: 'user-information',
    title: refusal ? UNCHECKED : 'Atualize seu cadastro',
    text: refusal ? customerText(refusal) : `Para usar ${module}, confirme seus dados de investidor. Leva poucos minutos.`,
    yes: 'Atualizar cadastro',
    no: 'Agora não',
  });
  if (!agrees) return false;
  await updateRegistration(navigation);
  // Check again, since the customer may have returned without saving.
  return (await checkNow())?.isInOrder === true;
}

/**
 * Checks the customer's registration, and offers to update it. Returns true if it is up to date, once the previous screen is
 * visible again.
 */
export async function validateRegistration(navigation: Navigation, check: RegistrationCheck): Promise<boolean> {
  const found = await checkNow();
  if (found?.isInOrder || (found && (await offerUpdate(navigation, check, found.refusal)))) return true;
  check.goBackAction?.();
  return false;
}
