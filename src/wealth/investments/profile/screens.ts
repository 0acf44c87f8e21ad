import { screens } from '@/core/bundles';

export const profileScreens = screens({ KovInvestorProfileV2: () => import('./KovInvestorProfileV2') });
