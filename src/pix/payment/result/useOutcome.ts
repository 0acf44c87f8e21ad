import { useEffect } from 'react';
import { useAskedOnce } from '@/core/query';
import { forget } from '@/journeys/order/lostOrders';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { StatePaymentError, PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { isScheduled, type PixDraft } from '../draft';
import { titleOf } from '../facts';
import { followPayment, isOpen } from '../pay';

interface Followed {
  state: number;
  refusal?: StatePaymentError;
  failure?: Error;
}

/** A refusal by the bank is an answer too, and replaces an earlier state. After all other errors the payment may still arrive. */
const follow = (endToEndId: string, first: number): Promise<Followed> =>
  followPayment(endToEndId, first).then(
    (state) => ({ state }),
    (failure) => (failure instanceof StatePaymentError ? { state: failure.state, refusal: failure } : { state: first, failure }),
  );

/** The state of the payment, which is updated while it is in progress. */
export function useOutcome(draft: PixDraft) {
  const { outcome } = draft;
  const first = outcome?.state ?? states.DESCONHECIDO.code;
  const endToEndId = outcome?.endToEndId ?? '';
  const { data, isFetching, refetch } = useAskedOnce(() => follow(endToEndId, first), {
    of: endToEndId,
    enabled: isOpen(first) && endToEndId !== '',
  });
  useErrorAlert(data?.failure);
  const isTold = data !== undefined && !isOpen(data.state);
  // Whoever reads here what has become of the payment isn't asked before the next one. Whoever has left doesn't know.
  useEffect(() => {
    if (isTold) void forget(titleOf(draft));
  }, [isTold, draft]);
  // If the final state is already known, for example after cancelling, it has priority.
  const known = isOpen(first) ? (data?.state ?? first) : first;
  // Before the payment's day, the bank has only accepted it.
  const state = known === states.PAGO.code && isScheduled(draft) ? states.AGENDADO.code : known;
  return {
    state,
    /** The bank's refusal, if any. Only then may the customer pay again. */
    refusal: data?.refusal,
    isAsking: isFetching,
    askAgain: isOpen(state) && !isFetching ? () => void refetch() : undefined,
  };
}
