import { BUNDLES } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { useOpener } from '@/journeys/entries';
import type { Benefit } from './operations';

const coupon = { type: NavigationTypes.SCREEN, target: 'CupomDetailScreen', targetBundle: BUNDLES.IMOBILIARIO };

/** What a press on a benefit does: its coupon says how to use it. Nothing for customers who can't go there. */
export function useCoupon(navigation: Navigation) {
  const open = useOpener(coupon, navigation);
  return ({ codigoBeneficio: id }: Benefit) => open && (() => open({ id, cameFromNewCentralCard: true }));
}
