import { sign } from '@/journeys/order/sign';

type Signature<A extends {}, P extends object> = Parameters<typeof sign<A, P>>[0];

/**
 * Returns the answer of a successful order. If the result is unknown, everything reloads too, because bonds and balance may have
 * changed.
 */
export async function signBond<A extends {}, P extends object>(
  title: Signature<A, P>['title'],
  send: (password: string) => Promise<A>,
  search?: Pick<Signature<A, P>, 'prepare' | 'lookUp'>,
): Promise<A | undefined> {
  const done = await sign<A, P>({ title, send, ...search });
  return done?.answer;
}
