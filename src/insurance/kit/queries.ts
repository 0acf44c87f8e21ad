import { queryClient } from '@/core/query';

/** The first part of the key for all queries that may change after an order in this area. */
export const INSURED = 'insured';

/** Call this after buying, changing or cancelling insurance. The insurance centre, the home screen and the cards then reload. */
export function refreshInsurances(): void {
  void queryClient.invalidateQueries({ queryKey: [INSURED] });
}
