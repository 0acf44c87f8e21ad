import { screens } from '@/core/bundles';

export const deliveryScreens = screens({ TrackingCards: () => import('./TrackingCards') });
