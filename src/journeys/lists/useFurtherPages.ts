import { useEffect, useState } from 'react';
import type { Records } from './records';

/**
 * Loads further pages by itself, up to a limit. Returns whether it is going to load another one. Use it while there is nothing to
 * show: customers mustn't read that they have none only because the first page is empty.
 */
export function useFurtherPages(list: Records<any>, isNeeded: boolean, limit = 3): boolean {
  const [asked, setAsked] = useState(0);
  const isDue = isNeeded && asked < limit && list.next !== undefined && !list.isLoadingMore && !list.error;
  const { loadMore } = list;
  useEffect(() => {
    if (!isDue) return;
    loadMore();
    setAsked((count) => count + 1);
  }, [isDue, loadMore]);
  return isDue;
}
