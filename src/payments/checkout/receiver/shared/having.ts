import { KovError } from '@/core/errors';

/** For an operation's row: an answer without this member tells as little as none, so an order with it ends unknown. */
export const having = (member: string, empty: string) => ({
  empty,
  read(answer: any) {
    if (!answer[member]) throw new KovError(empty, { outcomeUnknown: true });
    return answer;
  },
});
