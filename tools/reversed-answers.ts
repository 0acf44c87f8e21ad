// With `KOV_LEAN_ANSWERS=reversed`, the bank's lists begin with their last entry. Reversing each one alone would take long, so a test
// is first repeated with all of them reversed, and goes into detail only if that has changed something.

interface Change {
  path: string;
  what: string;
}

export const EVERY_LIST: Change = { path: 'every list', what: 'reversed' };

/** The lists that the current test has received. */
const received = new Map<string, Change>();
const reported = new Set<string>();
const nameOf = ({ path, what }: Change) => `${path} ${what}`;

/** Only the bank can know the order of an application's steps, or of the parts of a screen that it describes. */
const IN_ORDER = /\/(tarefa\/listar|perfil\/pendencias|recuperar-tela-dinamica)$/;

/** Also notes the lists in the answer, and where each of its values comes from. */
export function reverse(path: string, text: string, change?: Change): string {
  noteOrigins(path, JSON.parse(text));
  if (IN_ORDER.test(path)) return text;
  const answer = JSON.parse(text, (name, value) => {
    if (!Array.isArray(value) || value.length < 2) return value;
    const list = { path, what: `${name} reversed` };
    received.set(nameOf(list), list);
    return change === EVERY_LIST || (change && nameOf(change) === nameOf(list)) ? value.toReversed() : value;
  });
  return JSON.stringify(answer);
}

/** After a change that has made a difference: what else to try. A list that has been reported isn't tried by other tests. */
export function inDetail(change: Change): Change[] {
  if (change === EVERY_LIST) return [...received.values()].filter((list) => !reported.has(nameOf(list)));
  reported.add(nameOf(change));
  return [];
}

/** Numbers of cards and accounts are different each time, but come from the same place of the same answer. */
const origins = new Map<unknown, string>();
function noteOrigins(place: string, value: unknown): void {
  if (value && typeof value === 'object')
    for (const [name, member] of Object.entries(value)) noteOrigins(`${place} ${name}`, member);
  else if (!origins.has(String(value))) origins.set(String(value), place);
}
export const originOf = (value: unknown) => origins.get(String(value));

export function forgetAnswers() {
  received.clear();
  origins.clear();
}
