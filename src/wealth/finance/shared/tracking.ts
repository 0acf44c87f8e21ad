import { track } from '@/core/analytics';

/** The finance manager's category in the reports. */
export const PFM_NAME = 'Tesvar';

/** Most clicks have only a name; the agenda's have an action of their own. */
export type Click = string | { action: string; name: string };

export const financeClick = (click: Click) =>
  track({ category: PFM_NAME, ...(typeof click === 'string' ? { action: 'CLICK', name: click } : click) });
