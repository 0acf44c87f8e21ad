/*
 * Joins the screens for benefits, coupons, points and conversion into one module, and declares the
 * two entries that lead into it.
 */
import { joinScreens, screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';
import { conversionChoiceScreens } from '../conversion/screens';
import { couponScreens } from '../coupons/screens';
import { pointsScreens } from '../points/screens';

/**
 * Both the key of the module and the name its entries refer to, so the two can't drift apart.
 */
const BENEFITS_MODULE = 'qel-vantagens-qelapp';

export const benefitsModules = {
  [BENEFITS_MODULE]: joinScreens(
    screensFor(['person', 'account in reais', 'adult'], { BenefitsHome: () => import('./BenefitsHome') }),
    couponScreens,
    pointsScreens,
    conversionChoiceScreens,
  ),
};

export const benefitsEntries = {
  Benefits: moduleEntry(BENEFITS_MODULE, benefitsModules[BENEFITS_MODULE].BenefitsHome),
  Points: moduleEntry(BENEFITS_MODULE, pointsScreens.PointsScreen, 'PointsScreen'),
};
