import { KovBundleNavigation } from '@/core/bundles';
import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { run } from '@/journeys/task/run';
import { isYes } from '../shared/format';
import { validateICVMRequest } from './operations';

export interface RegistrationCheck {
  /** Of the notice. */
  id: string;
  /** What needs the registration: "a assessoria". */
  module: string;
  /** Follows when the customer doesn't update it. */
  goBackAction?(): void;
  /** A link has opened the bundle for this service alone: without a back action of the caller's, declining closes it. */
  smartLink?: boolean;
}

/** Gives nothing when the bank can't say and the customer stops trying. */
async function isInOrder(): Promise<boolean | undefined> {
  const answer = await new Promise<{ indicadorCadastroAtualizado: string } | Error>((resolve) => {
    void run(() => validateICVMRequest(), resolve).then((found) => found && resolve(found));
  });
  if (!(answer instanceof Error)) return isYes(answer.indicadorCadastroAtualizado);
  const title = 'Não foi possível verificar seu cadastro';
  return (await ask({ title, text: customerText(answer), yes: 'Tentar de novo', no: 'Agora não' })) ? isInOrder() : undefined;
}

/** Ends when the asking screen is in front again, whether anything was saved or not. */
export const updateRegistration = (navigation: Navigation) =>
  new Promise<void>((resolve) => {
    const stop = navigation.addListener('focus', () => {
      stop();
      resolve();
    });
    navigation.push('ICVMDetail');
  });

async function offerUpdate(navigation: Navigation, { id, module }: RegistrationCheck): Promise<boolean> {
  const agrees = await askInSheet({
    id,
    icon: 'user-information',
    title: 'Atualize seu cadastro',
    text: `Para usar ${module}, confirme seus dados de investidor. Leva poucos minutos.`,
    yes: 'Atualizar cadastro',
    no: 'Agora não',
  });
  if (!agrees) return false;
  await updateRegistration(navigation);
  // However the customer came back, the bank says whether it is done.
  return (await isInOrder()) === true;
}

/** The one registration check. True when it is in order, also after an update; the asking screen is then in front again. */
export async function validateRegistration(navigation: Navigation, check: RegistrationCheck): Promise<boolean> {
  const inOrder = await isInOrder();
  if (inOrder || (inOrder === false && (await offerUpdate(navigation, check)))) return true;
  if (check.goBackAction) check.goBackAction();
  else if (check.smartLink) KovBundleNavigation.closeBundle();
  return false;
}
