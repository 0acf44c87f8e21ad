import { screensFor } from '@/core/bundles';

export const contactScreens = screensFor(['in Brazil'], { ContactChannels: () => import('./ContactChannels') });
