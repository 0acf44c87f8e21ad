import { track } from '@/core/analytics';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { reported } from '../shared/reported';
import { couponEvent } from './events';
import { AvaliacaoCupomCliente, type CouponDetail, MARKS, type Mark } from './operations';

export const couponKey = (id: number) => ['coupon', String(id)];

/** Likes or dislikes a coupon, or removes that again. Doesn't wait for the bank's answer. */
export function markCoupon({ id, codigoTipoAvaliacao }: CouponDetail, pressed: Mark): void {
  const mark = pressed === codigoTipoAvaliacao ? MARKS.CLEAN : pressed;
  if (mark === MARKS.COUPON_LIKE) track(couponEvent('COUPON_LIKE_EVENT', { id }));
  if (mark === MARKS.COUPON_DONT_LIKE) track(couponEvent('COUPON_DISLIKE_EVENT', { id }));
  queryClient.setQueryData<CouponDetail>(couponKey(id), (coupon) => coupon && { ...coupon, codigoTipoAvaliacao: mark });
  reported(AvaliacaoCupomCliente, { codBeneficio: id, tipoAvaliacao: mark, mci: KovUser.mci }).catch(() => {});
}
