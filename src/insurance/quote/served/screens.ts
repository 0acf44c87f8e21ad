import { screens } from '@/core/bundles';

export const servedScreens = screens({
  ContactUs: () => import('./ContactUsScreen'),
  InsuranceServedScreen: () => import('./InsuranceServedScreen'),
});
