/*
 * Gives the release screens a common heading and a close action that leaves the whole bundle,
 * after a question if choices would be lost.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { ask } from '@/journeys/asking/ask';
import { CreditPage, type CreditPageProps } from '../shared/CreditPage';

export const APPLICATION_TITLE = 'Liberação de crédito';

export const mayLoseChanges = () =>
  ask({
    title: 'Sair sem enviar?',
    text: 'O que você escolheu ainda não foi enviado ao banco e será perdido.',
    yes: 'Sair',
    no: 'Continuar aqui',
  });

/** Layout of the release screens. With `hasChanges`, closing asks for confirmation first. */
export function ReleasePage({ hasChanges = false, ...props }: CreditPageProps & { hasChanges?: boolean }) {
  async function leave() {
    if (!hasChanges || (await mayLoseChanges())) KovBundleNavigation.closeBundle();
  }
  // The spread comes last, so a caller's own heading or leave replaces these two.
  return <CreditPage heading={APPLICATION_TITLE} leave={() => void leave()} {...props} />;
}
