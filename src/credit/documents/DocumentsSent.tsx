/*
 * Confirms that the documents have arrived and shows the number of the proposal. The button leads
 * to the customer's loans, while closing leaves the whole bundle. The parameters are those of the
 * sending screen, which hands them on when it is replaced.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { resetToMyLoans } from '../contracts/queries';
import { convertNumberOperation } from '../shared/format';
import type { SendingParams } from './sending';

const close = () => KovBundleNavigation.closeBundle();

export default function DocumentsSent({ navigation, route }: ScreenProps<SendingParams>) {
  return (
    <ResultScreen
      title="Documentos enviados"
      text="O dinheiro é liberado assim que a análise terminar. Acompanhe em Meus empréstimos."
      details={[{ label: 'Proposta', value: convertNumberOperation(route.params.proposal.numeroContratoOperacao) }]}
      next={{ label: 'Ver meus empréstimos', onPress: () => resetToMyLoans(navigation) }}
      onClose={close}
    />
  );
}
