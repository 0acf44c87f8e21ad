import { useAskedOnce } from '@/core/query';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import type { PixDraft } from '../draft';
import { followPayment, isOpen, StatePaymentError } from '../pay';

/** The state of the payment, which is updated while it is in progress. */
export function useOutcome({ outcome }: PixDraft) {
  const first = outcome?.state ?? states.DESCONHECIDO.code;
  const endToEndId = outcome?.endToEndId ?? '';
  const { data, error, isFetching, refetch } = useAskedOnce(() => followPayment(endToEndId, first), {
    of: endToEndId,
    enabled: isOpen(first) && endToEndId !== '',
  });
  // Other errors don't mean that the payment was refused: it may still arrive. Only a refusal by the bank allows paying again.
  const refusal = error instanceof StatePaymentError ? error : undefined;
  // If the final state is already known, for example after cancelling, it has priority.
  const state = isOpen(first) ? (refusal?.state ?? data ?? first) : first;
  return {
    state,
    /** The bank's refusal, if any. */
    refusal,
    isAsking: isFetching,
    askAgain: isOpen(state) && !isFetching ? () => void refetch() : undefined,
  };
}
