import { screens } from '@/core/bundles';

export const teenScreens = screens({
  TeenStart: () => import('./TeenStart'),
  TeenCpf: () => import('./TeenCpf'),
});
