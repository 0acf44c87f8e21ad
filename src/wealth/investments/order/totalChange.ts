import { optional } from '@/core/query';

/**
 * `prepare` and `lookUp` for an order that the bank has no list for, but a total that it changes: the balance of a goal, or a number of
 * shares. If the answer gets lost, the order was carried out if the total has changed `by` exactly that. `answer` stands for the lost one.
 */
export const totalChange = <A>(readTotal: () => Promise<number>, by: number, answer: A) => ({
  prepare: async () => ({ before: await optional(readTotal()) }),
  lookUp: async ({ before }: { before?: number }) =>
    before !== undefined && (await readTotal()) - before === by ? answer : undefined,
});
