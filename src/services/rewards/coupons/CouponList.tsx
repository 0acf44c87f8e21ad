import type { ReactElement } from 'react';
import type { Navigation } from '@/core/navigation';
import { OfferList } from '../shared/OfferList';
import { couponRow } from './cards';
import type { Coupon } from './operations';

interface Props {
  /** The query key for the data from `load`. */
  name: (string | number)[];
  load(): Promise<Coupon[]>;
  above?: ReactElement;
  navigation: Navigation;
}

export const CouponList = ({ name, load, ...props }: Props) => (
  <OfferList
    {...props}
    queryKey={['coupons', ...name]}
    load={async () => (await load()).map(couponRow)}
    empty={{
      iconName: 'rewards-gift',
      title: 'Nenhum cupom aqui agora',
      text: 'Volte em alguns dias: sempre chegam cupons novos.',
    }}
    search={{ placeholder: 'Buscar cupom', nothingFound: 'Nenhum cupom com este nome' }}
  />
);
