import { alertError } from '@/journeys/task/run';

/**
 * Waits for lists from different systems, which become empty if they can't be loaded. Only if all of them can't, this fails too.
 * Otherwise the customer reads why something is missing.
 */
export async function loadAll<Entry>(lists: Promise<Entry[]>[], title: string): Promise<Entry[][]> {
  const ends = await Promise.allSettled(lists);
  const failures = ends.flatMap((end) => (end.status === 'rejected' ? [end.reason] : []));
  if (failures.length > 0 && failures.length === ends.length) throw failures[0];
  if (failures.length > 0) alertError(failures[0], title);
  return ends.map((end) => (end.status === 'fulfilled' ? end.value : []));
}
