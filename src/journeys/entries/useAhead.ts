import { useEffect } from 'react';
import { bringAhead } from '@/core/ports';
import type { Entry } from './Entry';

const placeOf = ({ target, leadsTo }: Entry) => (typeof target === 'function' ? (leadsTo ?? []) : target);

/** What the shown entries lead to can come while the customer still looks at them. */
export function useAhead(entries: Entry[]) {
  const shown = entries.map(({ id }) => id).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same entries lead to the same screens
  useEffect(() => bringAhead(entries.flatMap(placeOf)), [shown]);
}
