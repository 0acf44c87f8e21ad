/*
 * Counts how often two calls of once show something after a new login, first on a full phone and
 * then with room to store the mark.
 */
import { expect, test, vi } from 'vitest';
import { fullPhone } from '@/core/accounts/testing';
import { startSandbox } from '@/sandbox';
import { defineMark } from './mark';

test('each customer sees a tutorial once, and on a full phone once a login', async () => {
  const { logIn } = startSandbox();
  const mark = defineMark('TEST', 'TUTORIAL', 'seen');
  const show = vi.fn();
  const visits = async (name: 'marina' | 'otavio') => {
    await logIn(name);
    show.mockClear();
    await mark.once(show);
    await mark.once(show);
    return show.mock.calls.length;
  };
  const makeRoom = fullPhone();
  expect([await visits('marina'), await visits('otavio')]).toEqual([1, 1]);
  makeRoom();
  // Nothing was stored before, so the first visit shows it again and stores the mark, which the
  // second visit finds.
  expect([await visits('marina'), await visits('marina')]).toEqual([1, 0]);
});
