import { screens } from '@/core/bundles';

export const tutorialScreens = screens({ tvmuHomeTutorial: () => import('./HomeTutorial') });
