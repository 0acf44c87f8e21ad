import type { Customer } from '../customers';
import { pagesSoFar } from '../records';
import type { Answer, CustomerVisit } from './answer';
import { Refusal } from './refuse';

/** Longer lists, such as an account's entries, only count by their length and their last item. */
const LONG = 20;

/** What changes by mere questions: wrong passwords are counted, quotes noted, other banks' data fetched, and messages read. */
const IGNORED = ['passwords', 'interim', 'syncedAt', 'readUntil'];

/** What a customer owns and owes, as a text. */
function stateOf(customer: Customer): string {
  const seen = new Set<unknown>();
  return JSON.stringify(customer, (name, value) => {
    if (IGNORED.includes(name)) return undefined;
    if (typeof value !== 'object' || value === null) return value;
    if (seen.has(value)) return undefined;
    seen.add(value);
    if (value instanceof Map || value instanceof Set) return [...value];
    return Array.isArray(value) && value.length > LONG ? [value.length, value.at(-1)] : value;
  });
}

/**
 * Gives the answer. In unit tests, two faults are found here. Operations that change what the customer owns or owes have to say so in
 * their declaration, otherwise screens would go on showing the old state, and a lost answer would look like a failure. And whoever
 * refuses something must not have changed anything before, so all checks come first. Samples that a feature creates when they are
 * first needed don't count.
 */
export function watched({ operation, give }: Answer, visit: CustomerVisit<any>, isQuestion: boolean): unknown {
  if (!operation.members || !visit.customer) return give(visit);
  const name = `${operation.method} ${operation.path}`;
  const [before, pages] = [stateOf(visit.customer), pagesSoFar()];
  const hasChanged = () => pages === pagesSoFar() && before !== stateOf(visit.customer);
  const explain = (problem: unknown, isChanged: boolean) =>
    isChanged && problem instanceof Refusal
      ? new Error(`${name} refused with "${problem.message}" after it had already changed something`)
      : problem;

  let result: unknown;
  try {
    result = give(visit);
  } catch (problem) {
    throw explain(problem, hasChanged());
  }
  if (!isQuestion && !(result instanceof Promise)) return result;
  const isChanged = hasChanged();
  if (isQuestion && isChanged) throw new Error(`${name} changes something, so its declaration needs \`changes\``);
  if (!(result instanceof Promise)) return result;
  return result.catch((problem) => {
    throw explain(problem, isChanged);
  });
}
