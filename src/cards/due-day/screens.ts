import { screens } from '@/core/bundles';

export const dueDayScreens = screens({ DueDate: () => import('./DueDate') });
