import { KovAsyncStorage } from '@/core/storage';
import { defineMark } from '@/journeys/task/mark';

export const onboarded = defineMark('TRILHON', 'ONBOARDING_STATUS', 'ONBOARDED');

const DASHBOARD_SHOULD_REFRESH_KEY = 'DASHBOARD_SHOULD_REFRESH';
const DASHBOARD_SHOULD_REFRESH_VALUE = 'true';
const storage = new KovAsyncStorage('TRILHON');

/** Call this after changing something that the dashboard shows. */
export const askForRefresh = () => storage.put(DASHBOARD_SHOULD_REFRESH_KEY, DASHBOARD_SHOULD_REFRESH_VALUE).catch(() => {});

/** Returns true if the dashboard has to reload, and resets this. */
export async function takeRefresh(): Promise<boolean> {
  const isAsked = (await storage.get(DASHBOARD_SHOULD_REFRESH_KEY).catch(() => null)) === DASHBOARD_SHOULD_REFRESH_VALUE;
  if (isAsked) await storage.put(DASHBOARD_SHOULD_REFRESH_KEY, '').catch(() => {});
  return isAsked;
}
