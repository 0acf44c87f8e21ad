import { GENERAL_ERROR_MESSAGE, KovError, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';

/**
 * For a part of an answer without which customers can't go on. Its text says what has failed if the bank has left it out, or has sent a 0
 * or an empty text instead. So it isn't for codes and amounts that can be 0. Orders need no text, because their outcome is then unknown.
 */
export function needed<T>(part: T | undefined, empty = UNKNOWN_OUTCOME_MESSAGE): T {
  if (!part) throw new KovError(empty);
  return part;
}

/** In an operation's row: an answer without this part is a failure. Orders name what the bank only sends if it has carried them out. */
export const having = <K extends string>(member: K, empty = UNKNOWN_OUTCOME_MESSAGE) => ({
  empty,
  read<T extends { [M in K]?: unknown }>(answer: T) {
    if (!answer[member]) throw new KovError(empty);
    return answer as T & { [M in K]: NonNullable<T[M]> };
  },
});

/**
 * For a question's row: the bank always tells this, even if it's 0. An answer without it says nothing at all, so customers mustn't read that
 * they have none of what they asked for.
 */
export const telling = <K extends string>(member: K, empty = GENERAL_ERROR_MESSAGE) => ({
  empty,
  read<T extends { [M in K]?: unknown }>(answer: T) {
    if (answer[member] === undefined) throw new KovError(empty);
    return answer as T & { [M in K]: NonNullable<T[M]> };
  },
});
