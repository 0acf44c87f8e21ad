import { KovError } from '@/core/errors';

/** For an operation's row: an answer without this member counts as empty, so the outcome of an order is then unknown. */
export const having = (member: string, empty: string) => ({
  empty,
  read(answer: any) {
    if (!answer[member]) throw new KovError(empty);
    return answer;
  },
});
