/*
 * Registers the terms screen, whose code is imported on demand.
 */
import { screensFor } from '@/core/bundles';

export const orderScreens = screensFor(['account in reais'], { TabTerm: () => import('./TabTerm') });
