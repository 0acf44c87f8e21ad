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

/** The frame of a release's screens. With `hasChanges` the customer is asked before the cross loses them. */
export function ReleasePage({ hasChanges = false, ...props }: CreditPageProps & { hasChanges?: boolean }) {
  async function leave() {
    if (!hasChanges || (await mayLoseChanges())) KovBundleNavigation.closeBundle();
  }
  return <CreditPage heading={APPLICATION_TITLE} leave={() => void leave()} {...props} />;
}
