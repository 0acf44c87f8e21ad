import { optional } from '@/core/query';

/**
 * `prepare` and `lookUp` for an order that creates an entry in a list. If the answer gets lost, it's the entry that wasn't there before.
 * Others may have been added meanwhile, by a colleague or on another phone, so `isSent` compares everything that the list tells with what
 * was sent.
 */
export const newIn = <E extends object>(
  list: () => Promise<E[]>,
  idOf: (entry: E) => string | number | undefined,
  isSent: (entry: E) => boolean,
) => ({
  prepare: async () => ({ before: (await optional(list()))?.map(idOf) }),
  lookUp: async ({ before }: { before?: unknown[] }) =>
    before && (await list()).find((entry) => !before.includes(idOf(entry)) && isSent(entry)),
});
