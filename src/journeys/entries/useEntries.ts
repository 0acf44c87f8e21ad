import { useEffect, useState } from 'react';
import { findBusinessOwner } from '@/core/bundles';
import { canOpen } from './canOpen';
import type { Entry } from './Entry';

const isThere = ({ target }: Entry) => typeof target === 'function' || canOpen(target);

/** For a moment's choice, such as a sheet, among screens whose bundle is running. */
export const isOffered = (entry: Entry) => entry.visibleWhen?.() !== false && isThere(entry);

/** The entries that this customer can use: nothing is offered that leads to a screen which isn't on the phone. */
export function useEntries(entries: Entry[]): Entry[] {
  const [, learnt] = useState(false);
  const wanted = entries.filter(({ visibleWhen }) => visibleWhen?.() !== false);
  const unknown = wanted.find((entry) => !isThere(entry))?.target;
  const screen = typeof unknown === 'object' ? unknown.target : undefined;
  useEffect(() => {
    // The bundles tell their screens only when they are asked, after the login.
    if (screen) findBusinessOwner(screen).then(() => learnt(true));
  }, [screen]);
  return wanted.filter(isThere);
}
