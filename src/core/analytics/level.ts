import { isAppPilot, isDataLoaded } from '@/core/accounts';
import { FeatureFlag } from '@/core/features';
import { QelParametersPersistenceAS } from '@/core/storage';

export interface Level {
  value: number;
}

export const EVENT_TYPES = {
  ERROR: { value: 0 },
  SUMMARY: { value: 1 },
  DEFAULT: { value: 2 },
  DETAILS: { value: 3 },
  VERY_VERBOSE: { value: 4 },
} satisfies Record<string, Level>;

/** The highest level that is sent. It can't be decided before the accounts and the server's parameters are loaded. */
export function readThreshold(): number | undefined {
  if (!isDataLoaded() || !QelParametersPersistenceAS.lastPersisted) return undefined;
  if (isAppPilot('EVT_VERBOSE')) return EVENT_TYPES.VERY_VERBOSE.value;
  const chosen = FeatureFlag.getFeatureValue('EVENT_LEVEL')?.trim();
  // A word instead of a number switches all levels off: no level is at most NaN.
  return chosen ? Number(chosen) : EVENT_TYPES.DEFAULT.value;
}

let threshold: number | undefined;

/** Decided once for the whole run of the application. Until then every event goes out. */
export function isEventEnabled(level: Level): boolean {
  threshold ??= readThreshold();
  return threshold === undefined || level.value <= threshold;
}
