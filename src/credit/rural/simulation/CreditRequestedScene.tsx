/*
 * Tells the customer that the request was sent and that the bank still has to analyse it. The main
 * action leads to the proposals, and closing the page goes home.
 */
import type { ScreenProps } from '@/core/navigation';
import { goHome } from '@/journeys/flow/goHome';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { toProposals } from '../proposal/toProposals';
import { GO_TO_HOME_SCREEN_BUTTON_LABEL } from './texts';

export default function CreditRequestedScene({ navigation }: ScreenProps) {
  return (
    <ResultScreen
      kind="waiting"
      title="Pedido enviado"
      text="O banco analisa seu pedido. Quando o contrato estiver pronto, você assina pelo aplicativo."
      next={{ label: 'Acompanhar o pedido', onPress: () => toProposals(navigation) }}
      other={{ label: GO_TO_HOME_SCREEN_BUTTON_LABEL }}
      onClose={goHome}
    />
  );
}
