import type { ReactNode } from 'react';
import { useAfter } from '@/core/state';

/** Enough time for the home to be usable before less important parts load. */
const SETTLES_IN = 1500;

export function Later({ children }: { children: ReactNode }) {
  return useAfter(SETTLES_IN) && children;
}
