import { useEffect, useState } from 'react';

/** Returns the remaining seconds, and a function that restarts the countdown. */
export function useCountdown(seconds: number): [left: number, start: (seconds: number) => void] {
  // Calculated from the clock, because timers stop while the phone is asleep.
  const [end, setEnd] = useState(() => Date.now() + seconds * 1000);
  const [now, setNow] = useState(Date.now);
  const left = Math.max(0, Math.ceil((end - now) / 1000));
  const isOver = left === 0;
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isOver]);

  function start(next: number) {
    setNow(Date.now());
    setEnd(Date.now() + next * 1000);
  }
  return [left, start];
}
