/*
 * Drives `usePaced` with a fake clock and a stubbed list, counting calls of `loadMore` to see
 * which requests restart the pause.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { Records } from '@/journeys/lists/records';
import { usePaced } from './usePaced';

test('at the end of the list at most one page is loaded every three seconds, counting all requests', () => {
  vi.useFakeTimers();
  const list = { loadMore: vi.fn(), reload: vi.fn(async () => {}) } as unknown as Records<string>;
  const { result } = renderHook(() => usePaced(list));
  const reachEnd = (after: number) => {
    vi.advanceTimersByTime(after);
    result.current.reachEnd?.();
    return vi.mocked(list.loadMore).mock.calls.length;
  };
  // After exactly 3000 ms nothing loads, because the pause must be exceeded. 3001 does, and the
  // count restarts from that load.
  expect([reachEnd(3000), reachEnd(1), reachEnd(2000), reachEnd(1001)]).toEqual([0, 1, 1, 2]);
  vi.advanceTimersByTime(2000);
  void result.current.reload();
  expect([reachEnd(2000), reachEnd(1001)]).toEqual([2, 3]);
  // The button isn't delayed.
  result.current.loadMore();
  expect(reachEnd(1000)).toBe(4);
  vi.useRealTimers();
});
