import { useEffect, useRef, useState } from 'react';
import { alertError } from '@/journeys/task/run';

interface Rules {
  /** If no price can be loaded, the choice stays and `error` is set. By default, the last choice with a price returns. */
  keepsFailed?: boolean;
}

/**
 * Loads the price for the customer's current choice, and ignores answers for earlier ones. If it can't be loaded, the last choice
 * with a price returns. `isCurrent` is true if the result belongs to the current choice. Until then, don't show a price, and
 * don't let the customer continue.
 */
export function useSimulation<Choice, Result>(
  first: Choice,
  simulate: (choice: Choice) => Promise<Result>,
  { keepsFailed }: Rules = {},
) {
  const [choice, setChoice] = useState(first);
  const [priced, setPriced] = useState<{ choice: Choice; result: Result }>();
  const [error, setError] = useState<Error | null>(null);
  const latest = useRef({ turn: 0, priced, timer: undefined as ReturnType<typeof setTimeout> | undefined }).current;

  function callOff() {
    clearTimeout(latest.timer);
    return ++latest.turn;
  }

  async function price(wanted: Choice, turn: number) {
    try {
      const result = await simulate(wanted);
      if (turn !== latest.turn) return;
      latest.priced = { choice: wanted, result };
      setPriced(latest.priced);
    } catch (failure) {
      if (turn !== latest.turn) return;
      if (keepsFailed || !latest.priced) return setError(failure as Error);
      setChoice(latest.priced.choice);
      alertError(failure as Error);
    }
  }

  /** Shows a choice without loading a price, for example an amount outside the limits. */
  function hold(wanted: Choice) {
    setChoice(wanted);
    setError(null);
    return callOff();
  }

  /** While the customer is typing, wait `delay` milliseconds for the next key. */
  function change(wanted: Choice, delay = 0) {
    const turn = hold(wanted);
    if (delay) latest.timer = setTimeout(() => price(wanted, turn), delay);
    else void price(wanted, turn);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: later choices are passed to `change`
  useEffect(() => {
    change(first);
    return () => void callOff();
  }, []);

  const query = { data: priced?.result, error, refetch: () => change(choice) };
  return { choice, change, hold, query, isCurrent: priced?.choice === choice };
}
