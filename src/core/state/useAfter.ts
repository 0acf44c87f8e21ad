import { useEffect, useState } from 'react';

/** Becomes true when the component has been on the screen for this time, in milliseconds. */
export function useAfter(time: number): boolean {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return isOver;
}
