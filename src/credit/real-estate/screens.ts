import { screens } from '@/core/bundles';

/** The first one is where the area opens. */
export const realEstateScreens = screens({
  RealEstateCredit: () => import('./RealEstateCredit'),
});
