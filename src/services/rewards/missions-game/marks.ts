import { KovAsyncStorage } from '@/core/storage';
import { defineMark } from '@/journeys/task/mark';

export const onboarded = defineMark('TRILHON', 'ONBOARDING_STATUS', 'ONBOARDED');

const DASHBOARD_SHOULD_REFRESH_KEY = 'DASHBOARD_SHOULD_REFRESH';
const DASHBOARD_SHOULD_REFRESH_VALUE = 'true';
const storage = new KovAsyncStorage('TRILHON');

/** Returns true if something has changed on one of the game's web pages, and resets this. */
export async function takeRefresh(): Promise<boolean> {
  const isAsked = (await storage.get(DASHBOARD_SHOULD_REFRESH_KEY).catch(() => null)) === DASHBOARD_SHOULD_REFRESH_VALUE;
  if (isAsked) await storage.put(DASHBOARD_SHOULD_REFRESH_KEY, '').catch(() => {});
  return isAsked;
}
