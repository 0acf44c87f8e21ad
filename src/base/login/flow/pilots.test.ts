/*
 * Checks when the stored pilot list counts as expired.
 */
import { beforeEach, expect, test } from 'vitest';
import { DateUtil } from '@/core/date';
import { KovAsyncStorage, QelParametersPersistenceAS as parameters } from '@/core/storage';
import { APFRulesInDiskAreOld } from './pilots';

beforeEach(() => {
  parameters.qelParameters = {};
});

// The limit is the midnight that starts the last day: 30 April plus the default 2 days gives 2 May
// 00:00, whatever the time of loading. An unreadable date such as `ontem` counts as expired.
test.each([
  ['2026-04-30T23:59:00', undefined, '2026-05-01T23:59:59', false],
  ['2026-04-30T23:59:00', undefined, '2026-05-02T00:00:00', true],
  ['2026-04-10T08:00:00', '5', '2026-04-14T23:59:59', false],
  ['2026-04-10T08:00:00', '5', '2026-04-15T00:00:00', true],
  ['ontem', undefined, '2026-04-10T08:00:00', true],
])('rules loaded at %s, valid for %s days, are outdated at %s: %s', async (fetched, days, now, old) => {
  parameters.qelParameters = { APF_DAYS_IN_CACHE: days };
  await new KovAsyncStorage('@APF_RULES').put('conta', fetched);
  expect(await APFRulesInDiskAreOld('conta', DateUtil.newDate(now))).toBe(old);
});
