import { AnalyticsCentral } from '@/core/analytics';
import { addActivityListener } from '@/core/ports';

const LONGEST = 12;

/** Survives the logout, because it's the same for all customers. */
let clearable: string[] = [];
/** Names of screens. It survives the logout, so that a crash that the logout causes can be explained too. */
let road: string[] = [];
let isFollowing = false;

function follow(screen: string) {
  if (road.at(-1) === screen) return;
  road = clearable.includes(screen) ? [screen] : [...road, screen].slice(-LONGEST);
  AnalyticsCentral.getInstance().leaveBreadCrumb(road.join(' > '));
}

/** Records which screens the customer opens, so that crash reports contain the way to the error. */
const KovTracker = {
  /** Opening one of these screens clears the record, because something new begins. */
  setClearableTrackerContext(screens: string[]): void {
    clearable = screens;
    if (isFollowing) return;
    isFollowing = true;
    addActivityListener(({ kind, name }) => {
      if (kind === 'screen' && name) follow(name);
    });
  },
};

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
