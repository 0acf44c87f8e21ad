import { screens } from '@/core/bundles';

export const paymentCentralScreens = screens({ PaymentCentral: () => import('./PaymentCentral') });
