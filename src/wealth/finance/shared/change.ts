import { run } from '@/journeys/task/run';
import { refreshFigures } from './cache';

/**
 * Has the manager change something, and every view follow. Gives nothing after a failure, of which the customer is told. The
 * views ask again then too: an answer that was lost may have been a yes.
 */
export const change = <T>(send: () => Promise<T>) => run(() => send().finally(refreshFigures));
