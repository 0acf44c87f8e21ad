/*
 * Lists the youth bundle's two screens, each imported on demand.
 */
import { screensFor } from '@/core/bundles';

export const youthScreens = screensFor('everybody', {
  YouthStart: () => import('./YouthStart'),
  YouthCpf: () => import('./YouthCpf'),
});
