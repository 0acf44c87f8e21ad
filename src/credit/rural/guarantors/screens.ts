import { screens } from '@/core/bundles';

export const guarantorScreens = screens({ GuarantorsScene: () => import('./GuarantorsScene') });
