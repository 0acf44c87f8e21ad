import { screens } from '@/core/bundles';

/** The first one is where the area opens. */
export const ruralScreens = screens({
  ProposalListScene: () => import('./follow-up/ProposalListScene'),
  TrackingTabBar: () => import('./follow-up/TrackingTabBar'),
  FinishSimulatorScene: () => import('./assistant/FinishSimulatorScene'),
});
