/*
 * Maps two screen names to functions that import them when called.
 */
import { screens } from '@/core/bundles';

export const exchangeScreens = screens({
  ExchangeHome: () => import('./centre/ExchangeHome'),
  InfoAberturaConta: () => import('./centre/InfoAberturaConta'),
});
