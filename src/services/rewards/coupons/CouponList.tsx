/*
 * Turns an answer of coupons into an answer of offer rows for a searchable list.
 */
import type { Navigation } from '@/core/navigation';
import type { Answered } from '@/core/query';
import { OfferList } from '../shared/OfferList';
import { couponRow } from './cards';
import type { Coupon } from './operations';

interface Props {
  query: Answered<Coupon[]>;
  navigation: Navigation;
}

/**
 * The rest of the answer passes through as it came. Missing `data` stays undefined, so it can't be
 * mistaken for an empty list.
 */
export const CouponList = ({ query, ...props }: Props) => (
  <OfferList
    {...props}
    query={{ ...query, data: query.data?.map(couponRow) }}
    empty={{
      iconName: 'rewards-gift',
      title: 'Nenhum cupom aqui agora',
      text: 'Volte em alguns dias: sempre chegam cupons novos.',
    }}
    search={{ placeholder: 'Buscar cupom', nothingFound: 'Nenhum cupom com este nome' }}
  />
);
