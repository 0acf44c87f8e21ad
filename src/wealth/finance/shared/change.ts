import { run } from '@/journeys/task/run';
import { refreshFigures } from './cache';

/**
 * Changes something in the finance manager and reloads all views. If it fails, the customer gets a message and this returns
 * undefined. The views reload in that case too, because the change may have been made and only the answer got lost.
 */
export const change = <T>(send: () => Promise<T>) => run(() => send().finally(refreshFigures));
