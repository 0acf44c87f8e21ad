import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { isSaved } from '../../cards/card';
import { paymentCards } from '../../cards/choice';
import type { Draft } from '../useCheckout';

/** The customer's cards of this bank, and the card that pays, which may be another one. */
export function useCards({ card }: Draft) {
  const query = useQuery(paymentCards, queryClient);
  const own = query.data?.filter((each) => !isSaved(each)) ?? [];
  // A saved card may have been deleted since it was chosen.
  const isGone = !query.isFetching && query.data?.every((each) => each.identificadorCartao !== card?.identificadorCartao);
  return { query, own, chosen: (isGone ? undefined : card) ?? own.at(0) };
}
