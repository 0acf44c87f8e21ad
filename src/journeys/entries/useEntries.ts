import { useEffect, useState } from 'react';
import { askBundles } from '@/core/bundles';
import { canOpen } from './canOpen';
import type { CardEntry } from './Entry';

const isThere = ({ target }: Pick<CardEntry, 'target'>) => typeof target !== 'object' || canOpen(target);

/** For a moment's choice, such as a sheet, among screens whose bundle is running. */
export const isOffered = (entry: CardEntry) => entry.visibleWhen?.() !== false && isThere(entry);

/** The entries that this customer can use: nothing is offered that leads to a screen which isn't on the phone. */
export function useEntries<T extends CardEntry>(entries: T[]): T[] {
  const [, learnt] = useState(false);
  const wanted = entries.filter(({ visibleWhen }) => visibleWhen?.() !== false);
  const unknown = wanted.find((entry) => !isThere(entry))?.target;
  const place = typeof unknown === 'object' ? unknown.target || unknown.targetBundle : undefined;
  useEffect(() => {
    // The bundles tell their screens only when they are asked, after the login.
    if (place) askBundles().then(() => learnt(true));
  }, [place]);
  return wanted.filter(isThere);
}
