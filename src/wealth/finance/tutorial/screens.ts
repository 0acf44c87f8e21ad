/*
 * Registers the tutorial's screen for everybody, with its code imported on demand.
 */
import { screensFor } from '@/core/bundles';

export const tutorialScreens = screensFor('everybody', { tvmuHomeTutorial: () => import('./HomeTutorial') });
