import { useRef } from 'react';
import type { Records } from '@/journeys/lists/records';

const PAUSE = 3000;

/** When the customer scrolls to the end, another page is loaded, but at the earliest three seconds after the last request. */
export function usePaced<T, Cursor>(list: Records<T, Cursor>): Records<T, Cursor> {
  const asked = useRef(Date.now());
  function loadMore() {
    asked.current = Date.now();
    list.loadMore();
  }
  return {
    ...list,
    loadMore,
    reachEnd() {
      if (Date.now() - asked.current > PAUSE) loadMore();
    },
    reload() {
      asked.current = Date.now();
      return list.reload();
    },
  };
}
