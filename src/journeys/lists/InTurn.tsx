import { Children, type ReactNode, useEffect, useState } from 'react';

/**
 * Draws its children one after the other, each in a task of its own. The first one appears sooner, and touches are handled in
 * between.
 */
export function InTurn({ children, atOnce = 0 }: { children: ReactNode; atOnce?: number }) {
  const all = Children.toArray(children);
  const [drawn, setDrawn] = useState(atOnce);
  const isDone = drawn >= all.length;
  useEffect(() => (isDone ? undefined : afterFrame(() => setDrawn(drawn + 1))), [drawn, isDone]);
  return all.slice(0, drawn);
}

export function afterFrame(act: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(act);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}
