import { useState } from 'react';
import { checkFinanced, type UserData, type Wish } from './wish';

/** State and submit function for `WishFields`. `onDone` is called when the amounts are valid. */
export function useWish(initial: UserData, onDone: (wish: UserData & Wish) => void) {
  const [wish, setWish] = useState(initial);
  const [problem, setProblem] = useState<string>();
  return {
    wish,
    problem,
    change(changes: UserData) {
      setProblem(undefined);
      setWish((before) => ({ ...before, ...changes }));
    },
    submit() {
      const found = checkFinanced(wish);
      setProblem(found);
      if (!found) onDone(wish as UserData & Wish);
    },
  };
}
