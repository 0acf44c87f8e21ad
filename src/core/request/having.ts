import { KovError } from '@/core/errors';

/**
 * For a part of an answer without which customers can't go on. Its text says what has failed if the bank has left it out, or has sent a 0
 * or an empty text instead. So it isn't for codes and amounts that can be 0.
 */
export function needed<T>(part: T | undefined, empty: string): T {
  if (!part) throw new KovError(empty);
  return part;
}

/** For an operation's row: an answer without this member counts as empty, so the outcome of an order is then unknown. */
export const having = <K extends string>(member: K, empty: string) => ({
  empty,
  read<T extends { [M in K]?: unknown }>(answer: T) {
    if (!answer[member]) throw new KovError(empty);
    return answer as T & { [M in K]: NonNullable<T[M]> };
  },
});
