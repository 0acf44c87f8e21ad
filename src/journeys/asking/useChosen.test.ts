/*
 * Renders the hook with one list after another, as if the bank's answer had been loaded again, and
 * reads the selected entry after each.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useChosen } from './useChosen';

test('what customers have seen selected stays selected, or nothing is, however the bank lists it later', () => {
  const { result, rerender } = renderHook(({ list }) => useChosen(list, (card: string) => card), {
    initialProps: { list: undefined as string[] | undefined },
  });
  const shownAfter = (list: string[]) => {
    rerender({ list });
    return result.current[0];
  };
  // The remembered id stays 'gold' while the list lacks it. So ['blue'] gives nothing instead of
  // moving on to 'blue', and the last list finds 'gold' again.
  expect([['gold', 'blue'], ['blue', 'gold'], ['blue'], ['blue', 'gold']].map(shownAfter)).toEqual([
    'gold',
    'gold',
    undefined,
    'gold',
  ]);
  act(() => result.current[1]('blue'));
  expect([['gold', 'blue'], ['gold']].map(shownAfter)).toEqual(['blue', undefined]);
  // Without an id the next render takes the suggestion again.
  act(() => result.current[1]());
  expect(shownAfter(['gold', 'blue']), 'the suggestion').toBe('gold');
});

test('a list whose entries have no ids has nothing to choose', () => {
  const { result } = renderHook(() => useChosen([{}], ({ id }: { id?: string }) => id as string));
  expect(result.current[0]).toBeUndefined();
});
