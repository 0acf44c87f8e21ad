/*
 * Counts for how many of 13 successive displays isExplained holds. Counting starts at 0, so a
 * value of "2" covers displays 0, 1 and 2.
 */
import { expect, it, vi } from 'vitest';
import { FeatureFlag } from '@/core/features';
import { isExplained } from './highlight';

it.each([
  ['0', 1],
  ['2', 3],
  ['', 11],
  [undefined, 11],
  ['abc', 0],
])('explains instalments as often as the server says: %o', (value, times) => {
  vi.spyOn(FeatureFlag, 'getFeatureValue').mockReturnValue(value);
  expect(Array.from({ length: 13 }, (_, displays) => isExplained(displays)).filter(Boolean)).toHaveLength(times);
});
