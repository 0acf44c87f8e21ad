import { optional } from '@/core/query';

/**
 * `prepare` and `lookUp` for an order that creates an entry in a list. If the answer gets lost, it's the entry that wasn't there before.
 * Others may have been added meanwhile, by a colleague or on another phone, so `isSent` compares everything that the list tells with what
 * was sent. If that isn't enough, it asks the bank for the rest. `toAnswer` makes of the entry what the lost answer would have told.
 */
export function newIn<E extends object, A = E>(
  list: () => Promise<E[]>,
  idOf: (entry: E) => string | number | undefined,
  isSent: (entry: E) => boolean | Promise<boolean>,
  toAnswer: (entry: E) => A | Promise<A> = (entry) => entry as unknown as A,
) {
  return {
    prepare: async () => ({ before: (await optional(list()))?.map(idOf) }),
    async lookUp({ before }: { before?: unknown[] }) {
      if (!before) return undefined;
      for (const entry of await list()) if (!before.includes(idOf(entry)) && (await isSent(entry))) return toAnswer(entry);
      return undefined;
    },
  };
}
