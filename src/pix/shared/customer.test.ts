/*
 * Checks that the Pix date helpers follow the server's clock instead of the phone's, also across
 * midnight and the end of a year.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { KovUser } from '@/core/user';
import { getCurrentDate, getCurrentDatePlusDays } from './customer';

afterEach(() => {
  // The server date is shared by the whole module, so it would leak into later tests.
  KovUser.serverDate = null;
  vi.useRealTimers();
});

it("counts days by the bank's clock, which continues after midnight", () => {
  vi.useFakeTimers({ now: new Date(2020, 0, 1) });
  KovUser.serverDate = '2026-12-30-23.55.00.000';
  expect([getCurrentDate(), getCurrentDatePlusDays('2')]).toEqual(['30/12/2026', '01/01/2027']);
  // Ten minutes after 23:55 it is 00:05 on the next day.
  vi.advanceTimersByTime(10 * 60_000);
  expect(getCurrentDate()).toBe('31/12/2026');
});
