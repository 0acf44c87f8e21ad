import type { Customer } from '../customers';
import { pagesSoFar } from '../records';
import type { Answer, CustomerVisit } from './answer';

/** Longer lists, such as an account's entries, only count by their length and their last item. */
const LONG = 20;

/** What a customer owns and owes, as a text. Wrong passwords are counted too, but that isn't a change. */
function stateOf(customer: Customer): string {
  const seen = new Set<unknown>();
  return JSON.stringify(customer, (name, value) => {
    if (name === 'passwords') return undefined;
    if (typeof value !== 'object' || value === null) return value;
    if (seen.has(value)) return undefined;
    seen.add(value);
    return Array.isArray(value) && value.length > LONG ? [value.length, value.at(-1)] : value;
  });
}

/**
 * Gives the answer. In unit tests, operations that change what the customer owns or owes have to say so in their declaration.
 * Otherwise screens would go on showing the old state, and a lost answer would look like a failure. Samples that a feature creates
 * when they are first needed don't count.
 */
export function watched({ operation, give }: Answer, visit: CustomerVisit<any>, isSigned: boolean): unknown {
  const isQuestion = operation.members && !operation.changes && !isSigned && visit.customer;
  if (!isQuestion) return give(visit);
  const [before, pages] = [stateOf(visit.customer), pagesSoFar()];
  const result = give(visit);
  if (pages === pagesSoFar() && before !== stateOf(visit.customer))
    throw new Error(`${operation.method} ${operation.path} changes something, so its declaration needs \`changes\``);
  return result;
}
