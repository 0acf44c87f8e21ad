/*
 * Lists the teen bundle's two screens, each imported on demand.
 */
import { screensFor } from '@/core/bundles';

export const teenScreens = screensFor('everybody', {
  TeenStart: () => import('./TeenStart'),
  TeenCpf: () => import('./TeenCpf'),
});
