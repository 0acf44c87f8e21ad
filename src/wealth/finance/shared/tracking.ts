import { track } from '@/core/analytics';

/** The finance manager's name in analytics. */
export const PFM_NAME = 'Tesvar';

/** Most clicks only have a name. Those in the agenda also have an action. */
export type Click = string | { action: string; name: string };

export const financeClick = (click: Click) =>
  track({ category: PFM_NAME, ...(typeof click === 'string' ? { action: 'CLICK', name: click } : click) });
