import { KovError } from '@/core/errors';
import { textNamed } from './answer';

/** A record as the bank sends it. It may lack these members. */
export type MayLack<T, K extends keyof T> = Omit<T, K> & Partial<Pick<T, K>>;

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

/** The same for the only list, which the bank may call something else. An empty one counts. */
export const havingList = <K extends string>(list: K, empty: string) => ({ list, ...having(list, empty) });

/** The same for the main text of an answer, which the bank may call something else. For a file, `find` is `fileNamed`. */
export function havingText<K extends string>(member: K, empty: string, find = textNamed) {
  const row = having(member, empty);
  return { ...row, read: (answer: object) => row.read({ [member]: find(member)(answer) } as Record<K, string>) };
}
