import { type ReactNode, useEffect, useState } from 'react';
import { afterFrame } from '@/journeys/lists/InTurn';
import { useUnfinished } from './gathering';

const PORTION = 3;

/** For what must all be there in the end, as the fields of a form: draws a few at a time, so that no press waits. */
export function InPortions({ children }: { children: ReactNode[] }) {
  const [drawn, setDrawn] = useState(PORTION);
  const isDone = drawn >= children.length;
  useEffect(() => (isDone ? undefined : afterFrame(() => setDrawn(drawn + PORTION))), [drawn, isDone]);
  useUnfinished(!isDone);
  return children.slice(0, drawn);
}
