/*
 * Defines a section of partner coupons, in which each loaded coupon becomes a row that reports its
 * own click.
 */
import { screenRecord } from '@/core/navigation';
import { couponRow } from '../rewards/coupons/cards';
import { CouponsDestaques } from '../rewards/coupons/operations';
import { ofCustomer } from '../shared/journeys';
import { shopSection } from '../storefront';

/** Coupons by the bank's partners. */
export const benefitsWidget = shopSection({
  id: 'benefits',
  title: 'Benefícios',
  actions: [{ id: 'all benefits', label: 'Ver tudo', target: ofCustomer(screenRecord('Benefits')) }],
  count: 6,
  size: { width: 212 },
  load: CouponsDestaques,
  // The event comes after the spread, so it wins over any event in the row. Coupon 7 reports
  // "HOME||BENEFITS||7".
  toCard: (coupon) => ({
    ...couponRow(coupon),
    event: { category: 'HOME', action: 'CLICK', name: `HOME||BENEFITS||${coupon.id}` },
  }),
});
