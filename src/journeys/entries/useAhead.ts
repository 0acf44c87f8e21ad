import { useEffect } from 'react';
import { bringAhead } from '@/core/ports';
import type { CardEntry } from './Entry';

const placeOf = ({ target, leadsTo }: CardEntry) => (typeof target === 'object' ? target : (leadsTo ?? []));

/** Loads the code of the screens that these entries open, while the customer is still looking at them. */
export function useAhead(entries: CardEntry[]) {
  const shown = entries.map(({ id }) => id).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same entries lead to the same screens
  useEffect(() => bringAhead(entries.flatMap(placeOf)), [shown]);
}
