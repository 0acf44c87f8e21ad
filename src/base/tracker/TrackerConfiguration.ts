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
];

export const TrackerConfiguration = {
  onInitApp: (): void => KovTracker.setClearableTrackerContext(clearableScreens),
};
