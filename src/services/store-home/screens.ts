import { screens } from '@/core/bundles';

export const storeScreens = screens({ StoreHome: () => import('./StoreHome') });
