import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { OfferRow } from '../shared/OfferRow';
import { reported } from '../shared/reported';
import { couponRow } from './cards';
import { ListarCuponsDaCampanha } from './operations';

interface Props {
  title: string;
  /** One of `TipoCampanhas`. */
  kind: number;
  navigation: Navigation;
}

export function CampaignCoupons({ title, kind, navigation }: Props) {
  const load = () => reported(ListarCuponsDaCampanha, { codigoTipoCampanha: kind });
  const query = useQuery({ queryKey: ['coupons', 'campaign', kind], queryFn: load }, queryClient);
  return (
    <Loaded query={query}>
      {(coupons) =>
        coupons.length === 0 ? (
          <Message iconName="rewards-gift" title="Nenhuma campanha agora" text="Volte em alguns dias: elas mudam todo mês." />
        ) : (
          <CardRows title={title}>
            {coupons.map((coupon) => (
              <OfferRow key={coupon.id} offer={couponRow(coupon)} navigation={navigation} />
            ))}
          </CardRows>
        )
      }
    </Loaded>
  );
}
