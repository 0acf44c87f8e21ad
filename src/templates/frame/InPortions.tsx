import { type ReactNode, useEffect, useState } from 'react';
import { afterFrame } from '@/journeys/lists/InTurn';
import { useUnfinished } from './gathering';

const PORTION = 3;

/**
 * Draws its children a few at a time, so that touches are handled in between. In the end all of them are mounted, which form
 * fields need.
 */
export function InPortions({ children }: { children: ReactNode[] }) {
  const [drawn, setDrawn] = useState(PORTION);
  const isDone = drawn >= children.length;
  useEffect(() => (isDone ? undefined : afterFrame(() => setDrawn(drawn + PORTION))), [drawn, isDone]);
  useUnfinished(!isDone);
  return children.slice(0, drawn);
}
