/*
 * Defines the game's two pages, whose code is imported on demand and which share one list of
 * requirements, and makes the dashboard the page behind the MissionsGame entry.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

const MISSIONS_MODULE = 'qel-gameficacao-qelapp';

const missionsScreens = screensFor(['person', 'account in reais', 'adult'], {
  MissionsDashboardScreen: () => import('./MissionsDashboardScreen'),
  MissionRewards: () => import('./MissionRewards'),
});

export const missionsModules = { [MISSIONS_MODULE]: missionsScreens };
export const missionsEntry = { MissionsGame: moduleEntry(MISSIONS_MODULE, missionsScreens.MissionsDashboardScreen) };
