import { type ReactNode, useEffect, useState } from 'react';

/** By then the customer has the home, and there is time for what they didn't come for. */
const SETTLES_IN = 1500;

export function Later({ children }: { children: ReactNode }) {
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), SETTLES_IN);
    return () => clearTimeout(timer);
  }, []);
  return isSettled && children;
}
