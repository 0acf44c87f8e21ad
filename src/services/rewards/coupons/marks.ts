/*
 * Loads a coupon's detail and changes the customer's mark on it, first in the held answer and then
 * at the bank.
 */
import { track } from '@/core/analytics';
import { changeAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { couponEvent } from './events';
import { AvaliacaoCupomCliente, type CouponDetail, findCoupon, MARKS, type Mark } from './operations';

export const loadCoupon = async ({ codigoBeneficio }: { codigoBeneficio: number }): Promise<CouponDetail> => ({
  ...(await findCoupon({ codigoBeneficio })),
  id: codigoBeneficio,
});
/** Likes or dislikes a coupon, or removes that again. Doesn't wait for the bank's answer. */
export function markCoupon({ id, codigoTipoAvaliacao }: CouponDetail, pressed: Mark): void {
  // A second press on the same mark takes it back: 2 pressed on 2 gives 0.
  const mark = pressed === codigoTipoAvaliacao ? MARKS.CLEAN : pressed;
  if (mark === MARKS.COUPON_LIKE) track(couponEvent('COUPON_LIKE_EVENT', { id }));
  if (mark === MARKS.COUPON_DONT_LIKE) track(couponEvent('COUPON_DISLIKE_EVENT', { id }));
  // Runs before the request, so the new mark doesn't depend on how the request ends.
  changeAnswer(loadCoupon, { codigoBeneficio: Number(id) }, (coupon) => ({ ...coupon, codigoTipoAvaliacao: mark }));
  AvaliacaoCupomCliente({ codBeneficio: id, tipoAvaliacao: mark, mci: KovUser.mci }).catch(() => {});
}
