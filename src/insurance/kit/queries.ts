import { queryClient } from '@/core/query';
import { WIDGETS } from '@/journeys/widget';

/** Begins the key of every query that an order of the area changes. */
export const INSURED = 'insured';

/** After hiring, changing or cancelling: central, home and cards are read anew. */
export function refreshInsurances(): void {
  for (const queryKey of [[INSURED], [WIDGETS, 'insurance'], ['cards']]) void queryClient.invalidateQueries({ queryKey });
}
