/*
 * Declares the card entrance, which visitors can open before login.
 */
import { screensFor } from '@/core/bundles';

export const holderScreens = screensFor(['in Brazil', 'visitors too'], { CardEntry: () => import('./CardEntry') });
