/*
 * Draws the offer only if the first automatically withdrawn entry is above 0; with an empty list
 * the comparison is false and nothing appears.
 */
import { useOffer } from '@/core/publisher';
import type { GroupedBalanceData } from '@/journeys/balances';
import { KovContextOfferAction } from '@/ui-kit/small/KovContextOfferAction';

/** The bank's suggestion for money in the account. */
export function PositiveBalanceOfferView({ data }: { data: GroupedBalanceData }) {
  const offer = useOffer('SALDO_POSITIVO');
  const [first] = data.autoWithdrawnData;
  return first?.valor > 0 && <KovContextOfferAction secondary contextOffer={offer} />;
}
