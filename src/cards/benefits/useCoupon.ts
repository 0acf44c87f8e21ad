import { BUNDLES } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { useCanOpen } from '@/journeys/entries';
import type { Benefit } from './operations';

const coupon = { type: NavigationTypes.SCREEN, target: 'CupomDetailScreen', targetBundle: BUNDLES.IMOBILIARIO };

/**
 * Returns the handler that opens a benefit's coupon with its instructions, or undefined for customers who may not use coupons.
 */
export function useCoupon(navigation: Navigation) {
  const canOpen = useCanOpen(coupon);
  return ({ codigoBeneficio: id }: Benefit) =>
    canOpen ? () => void open({ ...coupon, params: { id, cameFromNewCentralCard: true } }, navigation) : undefined;
}
