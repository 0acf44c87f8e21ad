import { scopedStore } from '@/core/state';

declare const replied: unique symbol;

/** Passed to a screen that returns something to its opener, such as a scanned code. Routes can't contain a function instead. */
export type ReplyTo<Reply> = string & { readonly [replied]: Reply };

/** Functions that wait for a reply. After a logout, nobody waits any more. */
const waiting = scopedStore<Record<string, ((reply: any) => void) | undefined>>('session', () => ({}));

let asked = 0;

export function awaitReply<Reply>(take: (reply: Reply) => void): ReplyTo<Reply> {
  asked += 1;
  const id = String(asked);
  waiting.setState({ [id]: take });
  return id as ReplyTo<Reply>;
}

/** Only the first reply counts. */
export function reply<Reply>(to: ReplyTo<Reply>, content: NoInfer<Reply>): void {
  const take = waiting.getState()[to];
  waiting.setState({ [to]: undefined });
  take?.(content);
}
