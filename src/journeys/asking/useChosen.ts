import { useState } from 'react';

interface Start<T> {
  /** What is selected at first. By default it's the first entry, and with null nothing. */
  suggested?: T | null;
  /** The id of an earlier choice, if the customer has come back. */
  earlier?: string;
}

/**
 * The entry that the customer has chosen from a bank's list, and a function to choose another one by its id, or again the suggested one
 * without an id. The list may be loaded again in the meantime. If it no longer has the entry, nothing is chosen, so that customers never
 * confirm another card or person than the one that they have seen.
 */
export function useChosen<T>(list: readonly T[] = [], idOf: (entry: T) => string, start: Start<T> = {}) {
  const { suggested = list.at(0), earlier } = start;
  const [id, choose] = useState(earlier);
  // Missing if the bank has left it out. Then nobody could tell what was chosen.
  const first = suggested ? (idOf(suggested) as string | undefined) : undefined;
  // Whoever has seen the suggestion and goes on has chosen it.
  if (id === undefined && first !== undefined) choose(first);
  return [id === undefined ? undefined : list.find((each) => idOf(each) === id), choose as (id?: string) => void] as const;
}
