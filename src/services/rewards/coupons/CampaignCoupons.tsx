/*
 * Asks for the coupons of one campaign type and shows each as an offer row that opens its detail
 * screen.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { OfferRow } from '../shared/OfferRow';
import { couponRow } from './cards';
import { ListarCuponsDaCampanha } from './operations';

interface Props {
  title: string;
  /** One of the values of `TipoCampanhas`. */
  kind: number;
  navigation: Navigation;
}

export function CampaignCoupons({ title, kind, navigation }: Props) {
  // `kind` goes into the question unchanged, so two of these with different kinds side by side ask
  // for separate lists.
  const query = useAnswer(ListarCuponsDaCampanha, { codigoTipoCampanha: kind });
  return (
    <LoadedRows
      query={query}
      title={title}
      empty={{ iconName: 'rewards-gift', title: 'Nenhuma campanha agora', text: 'Volte em alguns dias.' }}
    >
      {(coupon) => <OfferRow key={coupon.id} offer={couponRow(coupon)} navigation={navigation} />}
    </LoadedRows>
  );
}
