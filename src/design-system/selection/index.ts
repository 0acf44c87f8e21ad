import { useValue } from '../form/useValue';

export interface SelectionRules {
  /** Several options may be chosen. */
  multiple?: boolean;
  /** A further option beyond this number is ignored. */
  max?: number;
}

/** The chosen ids after a press on one of them. One choice stays chosen; several are turned on and off. */
export function choose<Id>(chosen: ReadonlySet<Id>, id: Id, { multiple, max = Number.POSITIVE_INFINITY }: SelectionRules) {
  if (!multiple) return new Set([id]);
  const next = new Set(chosen);
  if (!next.delete(id) && next.size < max) next.add(id);
  return next;
}

const nothing: ReadonlySet<never> = new Set();

/** Shows the choice that it is given and only reports presses; without one it keeps its own. */
export function useSelection<Id>(given: Iterable<Id> | null | undefined, rules: SelectionRules = {}) {
  const [ids, setOwn] = useValue<Iterable<Id>>(given, nothing);
  const chosen: ReadonlySet<Id> = new Set(ids);
  return {
    chosen,
    /** Gives the new choice, to be reported. */
    choose(id: Id) {
      const next = choose(chosen, id, rules);
      setOwn(next);
      return next;
    },
  };
}
