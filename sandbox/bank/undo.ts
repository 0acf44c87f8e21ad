/** The name under which an object leads to what otherwise only its own functions could reach. */
const STATE = Symbol('state');

interface WithState {
  [STATE]?: object[];
}

/** For an object whose functions change something outside of it. Without this, `remember` wouldn't find that. */
export function withState<T extends object>(owner: T, state: object): T {
  const { [STATE]: others = [] } = owner as WithState;
  return Object.defineProperty(owner, STATE, { value: [...others, state], configurable: true });
}

type Part = Record<string, unknown> | unknown[] | Map<unknown, unknown> | Set<unknown>;

const copyOf = (part: Part): Part =>
  Array.isArray(part) ? part.slice() : part instanceof Map ? new Map(part) : part instanceof Set ? new Set(part) : { ...part };

const valuesOf = (part: Part): unknown[] =>
  Array.isArray(part)
    ? part
    : part instanceof Map
      ? [...part.keys(), ...part.values()]
      : part instanceof Set
        ? [...part]
        : Object.values(part);

/** Whether it can contain something that changes. Dates never do. */
const isPart = (value: unknown): value is Part & WithState =>
  typeof value === 'object' ? value !== null && !(value instanceof Date) : typeof value === 'function' && STATE in value;

const isStored = (part: object, name: string) => 'value' in (Object.getOwnPropertyDescriptor(part, name) ?? { value: undefined });

/** The names of what has changed, except for what the object calculates. */
const changedIn = (part: Record<string, unknown>, copy: Record<string, unknown>) =>
  Object.keys({ ...copy, ...part }).filter((name) => !Object.is(part[name], copy[name]) && isStored(part, name));

function hasChanged(part: Part, copy: Part): boolean {
  if (Array.isArray(part) || part instanceof Map || part instanceof Set) {
    const [now, before] = [valuesOf(part), valuesOf(copy)];
    return now.length !== before.length || now.some((value, place) => !Object.is(value, before[place]));
  }
  return changedIn(part, copy as Record<string, unknown>).length > 0;
}

function restore(part: Part, copy: Part): void {
  if (Array.isArray(part)) part.splice(0, part.length, ...(copy as unknown[]));
  else if (part instanceof Map || part instanceof Set) {
    part.clear();
    for (const each of copy as Map<unknown, unknown>) part instanceof Map ? part.set(each[0], each[1]) : part.add(each);
  } else {
    for (const name of changedIn(part, copy as Record<string, unknown>)) {
      if (name in copy) part[name] = (copy as Record<string, unknown>)[name];
      else delete part[name];
    }
  }
}

/** Remembers everything that can be reached from here, so that it can be undone. */
export function remember(...roots: object[]) {
  const known = new Map<Part, Part>();
  const open = roots as Part[];
  for (let part = open.pop(); part; part = open.pop()) {
    if (known.has(part)) continue;
    const copy = copyOf(part);
    known.set(part, copy);
    for (const value of valuesOf(copy)) if (isPart(value) && !known.has(value)) open.push(value);
    for (const state of (part as WithState)[STATE] ?? []) open.push(state as Part);
  }
  const changed = () => [...known].filter(([part, copy]) => hasChanged(part, copy));
  return {
    changed,
    undo() {
      for (const [part, copy] of changed()) restore(part, copy);
    },
  };
}
