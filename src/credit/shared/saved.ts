import { run } from '@/journeys/task/run';

/**
 * Saves a change. If it fails, the customer gets a message and this returns false. The screens reload in any case, because the
 * change may have arrived even if its answer got lost.
 */
export async function saved(change: () => Promise<unknown>): Promise<boolean> {
  return (await run(() => change().then(() => true))) ?? false;
}
