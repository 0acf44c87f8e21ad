import { useValue } from '../form/useValue';

export interface SelectionRules {
  multiple?: boolean;
  /** Once this many options are chosen, further ones are ignored. */
  max?: number;
}

/** Returns the chosen ids after a press on `id`. A single choice can't be deselected, multiple ones can. */
export function toggleChoice<Id>(chosen: ReadonlySet<Id>, id: Id, { multiple, max = Number.POSITIVE_INFINITY }: SelectionRules) {
  if (!multiple) return new Set([id]);
  const next = new Set(chosen);
  if (!next.delete(id) && next.size < max) next.add(id);
  return next;
}

export const hasSameIds = (one: ReadonlySet<unknown>, other: ReadonlySet<unknown>) =>
  one.size === other.size && [...one].every((id) => other.has(id));

const nothing: ReadonlySet<never> = new Set();

/** Shows the given choice and only reports changes. Without `given`, it keeps the choice itself. */
export function useSelection<Id>(given: Iterable<Id> | null | undefined, rules: SelectionRules = {}) {
  const [ids, setOwn] = useValue<Iterable<Id>>(given, nothing);
  const chosen: ReadonlySet<Id> = new Set(ids);
  return {
    chosen,
    /** Returns the new choice, so that it can be reported. */
    choose(id: Id) {
      const next = toggleChoice(chosen, id, rules);
      setOwn(next);
      return next;
    },
  };
}
