import { KovTracker } from './KovTracker';

const clearableScreens = [
  'HomePF',
  'HomePF35',
  'HomePJ',
  'HomeNC',
  'PERFIL',
  'MenuNavigator',
  'Notification',
  'Benefits',
  'LoginContainer',
  // This screen contains the home and all of its tabs.
  'HomeTabContainer',
];

export const TrackerConfiguration = {
  onInitApp: (): void => KovTracker.setClearableTrackerContext(clearableScreens),
};
