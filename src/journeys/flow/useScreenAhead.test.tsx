/*
 * Checks that rendering the hook calls a screen's loader once, whether the screen stands among the
 * bundle's own scenes or in one of its modules.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { BUNDLES, screensFor } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { useScreenAhead } from './useScreenAhead';

test('the screen with the result is loaded before it is needed, also if it belongs to a module', () => {
  const load = vi.fn(async () => ({ default: () => null }));
  const screens = (name: string) => screensFor('everybody', { [name]: load });
  defineBundle({ name: BUNDLES.LOGIN, scenes: screens('Sent'), modules: { bills: screens('Paid') } });
  renderHook(() => useScreenAhead('Sent'));
  expect(load).toHaveBeenCalledTimes(1);
  renderHook(() => useScreenAhead('Paid'));
  // Both screens share one loader, so the count rises from 1 to 2.
  expect(load).toHaveBeenCalledTimes(2);
});
