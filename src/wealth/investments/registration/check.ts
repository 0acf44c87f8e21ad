import type { Navigation } from '@/core/navigation';
import { fetchAnswer } from '@/core/query';
import { ask } from '@/journeys/asking/ask';
import { orNone } from '@/journeys/task/orNone';
import { run } from '@/journeys/task/run';
import { validateICVMRequest } from './operations';

export interface RegistrationCheck {
  /** What the registration is needed for, for example "a assessoria". */
  module: string;
  /** Called if the customer doesn't update the registration. */
  goBackAction?(): void;
}

/** The bank may also say with a refusal that the registration isn't in order. */
const validate = () => orNone(validateICVMRequest(), () => ({ isInOrder: false }));

/** Returns undefined if the check fails and the customer doesn't want to try again. */
const isInOrder = () =>
  new Promise<boolean | undefined>((resolve) => {
    async function check() {
      const title = 'Não foi possível verificar seu cadastro';
      const answer = await run(() => fetchAnswer(validate), { title, again: check, leave: () => resolve(undefined) });
      if (answer) resolve(answer.isInOrder);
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

async function offerUpdate(navigation: Navigation, { module }: RegistrationCheck): Promise<boolean> {
  const agrees = await ask({
    icon: 'user-information',
    title: 'Atualize seu cadastro',
    text: `Para usar ${module}, confirme seus dados de investidor. Leva poucos minutos.`,
    yes: 'Atualizar cadastro',
    no: 'Agora não',
  });
  if (!agrees) return false;
  await updateRegistration(navigation);
  // Check again, since the customer may have returned without saving.
  return (await isInOrder()) === true;
}

/**
 * Checks the customer's registration, and offers to update it. Returns true if it is up to date, once the previous screen is
 * visible again.
 */
export async function validateRegistration(navigation: Navigation, check: RegistrationCheck): Promise<boolean> {
  const isValid = await isInOrder();
  if (isValid || (isValid === false && (await offerUpdate(navigation, check)))) return true;
  check.goBackAction?.();
  return false;
}
