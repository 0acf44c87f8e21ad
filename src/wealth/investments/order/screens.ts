import { screens } from '@/core/bundles';

export const orderScreens = screens({ TabTerm: () => import('./TabTerm') });
