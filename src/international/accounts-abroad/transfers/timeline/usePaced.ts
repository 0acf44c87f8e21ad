import { useRef } from 'react';
import type { Records } from '@/journeys/lists/records';

const PAUSE = 3000;

/** The list asks for one further page in three seconds at most, counted from its last request of any kind. */
export function usePaced<T, Cursor>(list: Records<T, Cursor>): Records<T, Cursor> {
  const asked = useRef(Date.now());
  return {
    ...list,
    loadMore() {
      if (Date.now() - asked.current <= PAUSE) return;
      asked.current = Date.now();
      list.loadMore();
    },
    reload() {
      asked.current = Date.now();
      return list.reload();
    },
  };
}
