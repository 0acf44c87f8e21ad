import { run } from '@/journeys/task/run';
import { refreshRealEstate } from './queries';

/**
 * Has the bank keep what the customer has changed; false when it didn't, of which he has been told. What the screens show is
 * loaded anew in both cases: the change may have arrived, and only its answer got lost.
 */
export async function saved(change: () => Promise<unknown>): Promise<boolean> {
  const isDone = await run(() => change().then(() => true));
  void refreshRealEstate();
  return isDone === true;
}
