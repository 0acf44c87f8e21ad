import { AnalyticsCentral } from '@/core/analytics';
import { addActivityListener } from '@/core/ports';

const LONGEST = 12;

let clearable: string[] = [];
let road: string[] = [];
let isFollowing = false;

function follow(screen: string) {
  if (road.at(-1) === screen) return;
  road = clearable.includes(screen) ? [screen] : [...road, screen].slice(-LONGEST);
  AnalyticsCentral.getInstance().leaveBreadCrumb(road.join(' > '));
}

/** Follows the customer through the screens, so that a crash report tells the road that led there. */
export const KovTracker = {
  /** At these screens the customer begins something new, and what was before no longer counts. */
  setClearableTrackerContext(screens: string[]): void {
    clearable = screens;
    if (isFollowing) return;
    isFollowing = true;
    addActivityListener(({ kind, name }) => {
      if (kind === 'screen' && name) follow(name);
    });
  },
};
