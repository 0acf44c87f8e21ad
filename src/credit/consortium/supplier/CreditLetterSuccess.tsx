/*
 * Tells the customer that the payment request was sent and that its confirmation is still pending.
 * The main button resets the navigation to the list of payments, and closing the screen goes home.
 */
import type { ScreenProps } from '@/core/navigation';
import { goHome } from '@/journeys/flow/goHome';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { resetNavigation } from '../navigation';

const Texts = {
  HEAD_TITLE_TEXT: 'Solicitação enviada',
  TITLE_TEXT: 'Sua solicitação de pagamento foi enviada.',
  DESCRIPTION_CONTAINER: 'A confirmação pode ocorrer em até 3 dias úteis. Você também pode acompanhar em consultar pagamentos.',
  GO_TO_INITIAL_SCREEN_TEXT: 'IR PARA TELA INICIAL',
  SEARCH_PAYMENTS: 'Consultar pagamentos',
};

/**
 * Reads no route parameters and shows nothing about the particular payment, so callers don't have
 * to pass any data.
 */
export default function CreditLetterSuccess({ navigation }: ScreenProps) {
  return (
    <ResultScreen
      kind="waiting"
      heading={Texts.HEAD_TITLE_TEXT}
      title={Texts.TITLE_TEXT}
      text={Texts.DESCRIPTION_CONTAINER}
      next={{ label: Texts.SEARCH_PAYMENTS, onPress: () => resetNavigation(navigation, 'CreditLetterPayments') }}
      other={{ label: Texts.GO_TO_INITIAL_SCREEN_TEXT }}
      onClose={goHome}
    />
  );
}
