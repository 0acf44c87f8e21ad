import { screensFor } from '@/core/bundles';

/** The first one is the start of this area. */
export const ruralScreens = screensFor(['person', 'account in reais', 'adult'], {
  ProposalListScene: () => import('./follow-up/ProposalListScene'),
  TrackingTabBar: () => import('./follow-up/TrackingTabBar'),
  FinishSimulatorScene: () => import('./assistant/FinishSimulatorScene'),
});
