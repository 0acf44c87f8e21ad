import { type ReactNode, useEffect, useState } from 'react';

/** Enough time for the home to be usable before less important parts load. */
const SETTLES_IN = 1500;

export function Later({ children }: { children: ReactNode }) {
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), SETTLES_IN);
    return () => clearTimeout(timer);
  }, []);
  return isSettled && children;
}
