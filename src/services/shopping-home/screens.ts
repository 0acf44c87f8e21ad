import { screens } from '@/core/bundles';

export const shoppingScreens = screens({ ShoppingHome: () => import('./ShoppingHome') });
