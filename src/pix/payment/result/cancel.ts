import { queryClient } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { noticeUncertain, order } from '@/journeys/order/order';
import { dayForBank } from '../../shared/dayForBank';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { cancelPixPayment } from '../operations';

export interface Cancellable {
  state: number;
  /** In cents. */
  amount: Cents;
  /** "DD/MM/YYYY" */
  date: string;
  endToEndId: string;
}

const { AGENDADO, ANALISE_SEGURANCA, PENDENTE, PENDENTE_ASSINATURA, CANCELADO_USUARIO } = states;

/** The button's label. Undefined if the payment can't be cancelled any more. */
export function cancelLabel(state: number, isScheduled: boolean): string | undefined {
  if (state === AGENDADO.code) return 'CANCELAR AGENDAMENTO';
  const waits =
    state === ANALISE_SEGURANCA.code || (isScheduled && (state === PENDENTE.code || state === PENDENTE_ASSINATURA.code));
  return waits ? 'CANCELAR PAGAMENTO' : undefined;
}

const questions = {
  scheduled: {
    title: 'Confirma o cancelamento do agendamento?',
    text: 'Caso confirme, ele será cancelado. Ah! Mas não se preocupe, se desejar você poderá agendá-lo novamente.',
  },
  analysed: {
    title: 'Confirma o cancelamento deste pagamento?',
    text: 'Caso seja cancelado, esta ação não poderá ser desfeita. Ah! Mesmo em análise seu saldo ficará disponível.',
  },
};

/**
 * Cancels a payment that hasn't been carried out, after a confirmation. Returns the new state, or undefined if nothing changed.
 */
export async function cancelPayment({ state, amount, date, endToEndId }: Cancellable): Promise<number | undefined> {
  const question = state === AGENDADO.code ? questions.scheduled : questions.analysed;
  if (!(await askInSheet({ ...question, id: 'CANCEL_PAYMENT', yes: 'CONFIRMAR', no: 'FECHAR', critical: true })))
    return undefined;
  const payment = { valor: Money.reais(amount), dataPagamento: dayForBank(date), identificadorBacen: endToEndId };
  // Cancelling can safely be repeated, so the customer may stay on the screen.
  const ending = await order({ send: () => cancelPixPayment(payment), showsEnding: false, tellUnknown: noticeUncertain });
  // The open screens load the actual state.
  if (ending.kind === 'unknown') void queryClient.invalidateQueries();
  return ending.kind === 'done' ? CANCELADO_USUARIO.code : undefined;
}
