import { useAnswer } from '@/core/query';
import { useChosen } from '@/journeys/asking/useChosen';
import { isSaved } from '../../cards/card';
import { loadPaymentCards } from '../../cards/choice';
import type { Draft } from '../useCheckout';

/** The customer's cards at this bank, and the selected card, which may be from another one. */
export function useCards({ card }: Draft) {
  const query = useAnswer(loadPaymentCards);
  const own = query.data?.filter((each) => !isSaved(each)) ?? [];
  // The list knows more about a card that has just been saved or validated.
  const listed = query.data?.find((each) => each.id === card?.id);
  // The selected card may have been deleted. Then the customer chooses another one.
  const isGone = !query.isFetching && query.data && !listed;
  const [suggested] = useChosen(own, ({ id }) => id);
  return { query, own, chosen: card ? (listed ?? (isGone ? undefined : card)) : suggested };
}
