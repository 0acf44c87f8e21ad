import { BUNDLES } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { useScreenOpener } from '@/journeys/entries';
import type { Benefit } from './operations';

/**
 * Returns the handler that opens a benefit's coupon with its instructions, or undefined for customers who may not use coupons.
 */
export function useCoupon(navigation: Navigation) {
  const open = useScreenOpener('CupomDetailScreen', navigation, { targetBundle: BUNDLES.IMOBILIARIO });
  return ({ codigoBeneficio: id }: Benefit) => open && (() => open({ id, cameFromNewCentralCard: true }));
}
