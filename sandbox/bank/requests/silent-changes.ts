import { appendFileSync } from 'node:fs';
import type { Customer } from '../customers';
import type { Answer, CustomerVisit } from './answer';

/** Longer lists, such as an account's entries, only count by their length and their last item. */
const LONG = 20;

/** What a customer owns and owes, as a text. */
function stateOf(customer: Customer): string {
  const seen = new Set<unknown>();
  return JSON.stringify(customer, (_, value) => {
    if (typeof value !== 'object' || value === null) return value;
    if (seen.has(value)) return undefined;
    seen.add(value);
    return Array.isArray(value) && value.length > LONG ? [value.length, value.at(-1)] : value;
  });
}

/**
 * Gives the answer. In unit tests, it also finds operations that change something without saying so in their declaration. After
 * them, screens would go on showing the old state, and a lost answer would look like a failure.
 */
export function watched({ operation, give }: Answer, visit: CustomerVisit<any>, isSigned: boolean): unknown {
  const isQuestion = operation.members && !operation.changes && !isSigned && visit.customer;
  if (!isQuestion) return give(visit);
  const before = stateOf(visit.customer);
  const result = give(visit);
  const after = stateOf(visit.customer);
  if (after !== before) {
    let i = 0;
    while (after[i] === before[i]) i++;
    appendFileSync('/tmp/silent.txt', `${operation.method} ${operation.path} | ${before.slice(Math.max(0, i - 60), i + 60)} => ${after.slice(Math.max(0, i - 60), i + 60)}\n`);
  }
  return result;
}
