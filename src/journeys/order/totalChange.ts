import { optional } from '@/core/query';

/**
 * `prepare` and `lookUp` for an order that the bank has no list for, but a total that it changes: the balance of a goal, or a number of
 * shares. If the answer gets lost, the order was carried out if the total has changed `by` exactly that. `answer` is what else the lost one
 * would have told.
 */
export const totalChange = <A extends object>(readTotal: () => Promise<number>, by: number, answer: A) => ({
  prepare: async () => ({ before: await optional(readTotal()) }),
  async lookUp({ before }: { before?: number }) {
    if (before === undefined) return undefined;
    const total = await readTotal();
    return total - before === by ? { ...answer, total } : undefined;
  },
});
