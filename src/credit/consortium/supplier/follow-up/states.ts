/*
 * Maps each state code of a payment to its label, tone and text, and to the action that the
 * customer can take. The screens look the code up here and call `run` with the payment and the
 * navigation.
 */
import type { Navigation } from '@/core/navigation';
import { trackStates } from '@/journeys/tracker/states';
import { updateState } from '../../../shared/updateState';
import { buildNavigatorParams } from '../../navigation';
import type { Payment } from '../records';

interface Context {
  payment: Payment;
  navigation: Navigation;
}

/**
 * Starts from the menu with no data of the refused payment.
 */
const payAgain = {
  label: 'Fazer novo pedido',
  run: ({ navigation }: Context) => navigation.navigate('CreditLetterMenu'),
};

export const paymentState = trackStates<Context>({
  EM_ANALISE: {
    label: 'Em análise',
    tone: 'waiting',
    text: 'Estamos conferindo os documentos e a conta do vendedor.',
    action: updateState,
  },
  DOCUMENTO_DEVOLVIDO: {
    label: 'Documento devolvido',
    tone: 'returned',
    action: {
      label: 'Reenviar documentos',
      // Passes only the number, as the resend screen loads the payment itself.
      run: ({ payment: { numeroSolicitacao }, navigation }) =>
        navigation.navigate('CreditLetterResendDocuments', buildNavigatorParams({ numeroSolicitacao })),
    },
  },
  PAGO: { label: 'Vendedor pago', tone: 'done', text: 'O dinheiro já está na conta do vendedor.' },
  RECUSADO: { label: 'Não foi pago', tone: 'ended', text: 'O valor voltou para sua carta de crédito.', action: payAgain },
});
