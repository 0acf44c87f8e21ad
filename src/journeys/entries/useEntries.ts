import { useEffect, useState } from 'react';
import { areBundlesAsked, askBundles, missingNeed } from '@/core/bundles';
import { canOpen } from './canOpen';
import type { CardEntry } from './Entry';

const isThere = ({ target, leadsTo }: Pick<CardEntry, 'target' | 'leadsTo'>) =>
  typeof target === 'object' ? canOpen(target) : !leadsTo || !missingNeed(leadsTo);

/** For a choice that isn't redrawn, such as a sheet: whether the entry can be used now. */
export const isOffered = (entry: CardEntry) => entry.visibleWhen?.() !== false && isThere(entry);

/** The entries that this customer can use. Those that lead to a screen which isn't on the phone are left out. */
export function useEntries<T extends CardEntry>(entries: T[]): T[] {
  const [areKnown, setKnown] = useState(areBundlesAsked);
  const wanted = entries.filter(({ visibleWhen }) => visibleWhen?.() !== false);
  const unknown = wanted.find((entry) => !isThere(entry))?.target;
  const place = typeof unknown === 'object' ? unknown.target || unknown.targetBundle : undefined;
  useEffect(() => {
    // The bundles' screens are only known some time after the login.
    if (place && !areKnown) void askBundles().then(() => setKnown(true));
  }, [place, areKnown]);
  return wanted.filter(isThere);
}
