/*
 * Registers the store page for adults, with its module imported on demand.
 */
import { screensFor } from '@/core/bundles';

export const storeScreens = screensFor(['person', 'account in reais', 'adult'], { StoreHome: () => import('./StoreHome') });
