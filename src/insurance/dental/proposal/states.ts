/*
 * Turns the state codes of a proposal and its first instalment into what the customer reads.
 */
import type { Result } from '@/journeys/pages/ResultScreen';
import { DENTAL } from '../constants';
import type { Parcel } from '../records';

const { CONTRACT_STATE, PARCEL_STATE } = DENTAL;

/**
 * COLD has no text, because resultOf treats it as still processing.
 */
export const STATE_TEXTS: Record<number, string | undefined> = {
  [CONTRACT_STATE.NOT_PROCESSED]: 'Em processamento',
  [CONTRACT_STATE.PENDING_PAYMENT]: 'Falta pagar a primeira parcela',
  [CONTRACT_STATE.CANCELLED_WITH_PENDING_PARCEL]: 'Cancelada por falta de pagamento',
  [CONTRACT_STATE.CONTRACTED_AND_CANCELLED_SAME_DAY]: 'Cancelada no dia da contratação',
};

/** Whether the first instalment still has to be paid through the bank's payment service. */
export const isPending = ({ codigoEstadoParcela, numeroSolicitacaoParcela }: Parcel) =>
  codigoEstadoParcela === PARCEL_STATE.PENDING_KOVPAY && Boolean(numeroSolicitacaoParcela);

/**
 * The order of the checks matters. With an empty quotation, as in JUST_SIGNED, the state is
 * undefined and the result is 'Em processamento'.
 */
export function resultOf(state: number | undefined, isUnpaid: boolean): Result {
  // Comes first, because an open instalment matters even while the proposal still has its old
  // state.
  if (isUnpaid) {
    return {
      kind: 'waiting',
      title: 'Falta pagar a primeira parcela',
      text: 'O plano começa a valer quando ela for paga.',
    };
  }
  // Right after the signature, the proposal may not have changed yet.
  if (!state || state === CONTRACT_STATE.COLD) return { kind: 'waiting', title: 'Em processamento' };
  // Any state without a text here, even an unknown one, ends as contracted.
  const pending = STATE_TEXTS[state];
  if (pending) return { kind: 'notice', title: pending };
  return { title: 'Plano dental contratado' };
}
