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
  // The homes and their tabs are drawn inside this one screen.
  'HomeTabContainer',
];

export const TrackerConfiguration = {
  onInitApp: (): void => KovTracker.setClearableTrackerContext(clearableScreens),
};
