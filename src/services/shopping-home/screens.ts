/*
 * Registers the shopping page, whose module is imported only on demand.
 */
import { screensFor } from '@/core/bundles';

export const shoppingScreens = screensFor(['person', 'account in reais'], { ShoppingHome: () => import('./ShoppingHome') });
