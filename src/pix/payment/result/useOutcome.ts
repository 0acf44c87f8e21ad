import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import type { PixDraft } from '../draft';
import { followPayment, isOpen, StatePaymentError } from '../pay';

/** The state of the payment, followed on while it is still under way. */
export function useOutcome({ outcome }: PixDraft) {
  const first = outcome?.state ?? states.DESCONHECIDO.code;
  const endToEndId = outcome?.endToEndId ?? '';
  const { data, error, isFetching, refetch } = useQuery(
    {
      queryKey: ['pix state', endToEndId],
      queryFn: () => followPayment(endToEndId, first),
      enabled: isOpen(first) && endToEndId !== '',
    },
    queryClient,
  );
  // An order that the bank hasn't heard of may still arrive: only the bank's own refusal invites to pay anew.
  const refusal = error instanceof StatePaymentError ? error : undefined;
  // What was settled later, such as by cancelling, goes before what was found out on the way.
  const state = isOpen(first) ? (refusal?.state ?? data ?? first) : first;
  return {
    state,
    /** What the bank says of it. */
    refusal,
    isAsking: isFetching,
    askAgain: isOpen(state) && !isFetching ? () => void refetch() : undefined,
  };
}
