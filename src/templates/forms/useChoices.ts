import { useCallback, useState } from 'react';
import type { Params } from '../description/configuration';
import { entryOf } from '../description/reading';

/**
 * The customer's choices by field name. `starts` are the server's values. If the server sends another one after a refresh, it
 * replaces the customer's choice.
 */
export function useChoices(starts: Params) {
  const [{ choices, known }, set] = useState({ choices: {} as Params, known: starts });
  if (known !== starts) {
    const isSame = (name: string) => String(entryOf(known, name)) === String(entryOf(starts, name));
    set({ choices: Object.fromEntries(Object.entries(choices).filter(([name]) => isSame(name))), known: starts });
  }
  const choose = useCallback(
    (name: string, value: unknown) => set((now) => ({ ...now, choices: { ...now.choices, [name]: value } })),
    [],
  );
  return { choices, choose };
}
