/*
 * Declares the investor profile screen, whose code is imported on demand.
 */
import { screensFor } from '@/core/bundles';

export const profileScreens = screensFor(['account in reais'], { KovInvestorProfileV2: () => import('./KovInvestorProfileV2') });
