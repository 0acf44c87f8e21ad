import { useEffect, useRef, useState } from 'react';
import { alertError } from '@/journeys/task/run';

interface Rules {
  /** A choice that fails stays on screen, with its `error`, until it is tried again. */
  keepsFailed?: boolean;
}

/**
 * A price that follows the customer's choices. The newest choice wins, and one that fails gives way to the last one that was
 * priced. `isCurrent` says that the result belongs to the choice on screen: until then no price is shown, and nobody goes on.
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

  /** Shows a choice that can't be priced, such as an amount beyond its limits. */
  function hold(wanted: Choice) {
    setChoice(wanted);
    setError(null);
    return callOff();
  }

  /** What is typed waits `delay` milliseconds for the next key. */
  function change(wanted: Choice, delay = 0) {
    const turn = hold(wanted);
    if (delay) latest.timer = setTimeout(() => price(wanted, turn), delay);
    else void price(wanted, turn);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: later choices come by `change`
  useEffect(() => {
    change(first);
    return () => void callOff();
  }, []);

  const query = { data: priced?.result, error, refetch: () => change(choice) };
  return { choice, change, hold, query, isCurrent: priced?.choice === choice };
}
