import { sign } from '@/journeys/order/sign';
import { refreshInsurances } from '../kit/queries';

/** Gives the answer of an order that is done. An unknown one may have changed titles and balance too. */
export async function signBond<A extends {}>(title: string, send: (password: string) => Promise<A>): Promise<A | undefined> {
  const ending = await sign({ title, send });
  if (ending.kind === 'done' || ending.kind === 'unknown') refreshInsurances();
  return ending.kind === 'done' ? ending.answer : undefined;
}
