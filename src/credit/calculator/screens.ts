/*
 * Registers the calculator's screen with a dynamic import of its code.
 */
import { screensFor } from '@/core/bundles';

export const calculatorScreens = screensFor(['person', 'in Brazil', 'adult'], { CdcCalculator: () => import('./CdcCalculator') });
