import { useEffect, useState } from 'react';

/** Becomes true when the component has been on the screen for this time, in milliseconds, or when `isSo` has been true for so long. */
export function useAfter(time: number, isSo = true): boolean {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (!isSo) return;
    const timer = setTimeout(() => setOver(true), time);
    return () => {
      clearTimeout(timer);
      setOver(false);
    };
  }, [time, isSo]);
  return isSo && isOver;
}
