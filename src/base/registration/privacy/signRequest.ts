import { queryClient } from '@/core/query';
import { sign } from '@/journeys/order/sign';
import { privacyRequests } from './query';

/** Gives the protocol of a request that the customer has signed and the bank has taken. */
export async function signRequest(title: string, send: (password: string) => Promise<{ numeroProtocolo: string }>) {
  const ending = await sign({ title, checksDevice: false, send });
  if (ending.kind !== 'done') return undefined;
  void queryClient.invalidateQueries(privacyRequests);
  return ending.answer.numeroProtocolo;
}
