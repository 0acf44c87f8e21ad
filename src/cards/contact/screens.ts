import { screens } from '@/core/bundles';

export const contactScreens = screens({ ContactChannels: () => import('./ContactChannels') });
