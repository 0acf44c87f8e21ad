import { vi } from 'vitest';
import { queryClient } from './client';

export { forgetAnswers } from './client';

/** For tests that draw a new application: nobody is left to request anything again. */
export const dropAnswers = () => queryClient.clear();

/** Whether a request is under way. */
export const isAsking = () => queryClient.isFetching() > 0;

/** Lets a minute pass. Then answers that have just been loaded are requested again when the customer returns to a screen. */
export function laterOn() {
  const now = Date.now() + 60_000;
  vi.spyOn(Date, 'now').mockImplementation(() => now);
}

/** Everything that is cached, as text. */
export const cachedText = () => JSON.stringify(queryClient.getQueriesData({}));
