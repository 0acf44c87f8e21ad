import { queryClient } from '@/core/query';
import { sign } from '@/journeys/order/sign';
import { privacyRequests } from './query';

/** Gives the protocol of a request that the customer has signed and the bank has taken. */
export async function signRequest(title: string, send: (password: string) => Promise<{ numeroProtocolo: string }>) {
  const taken = await sign({ title, checksDevice: false, send });
  if (taken) void queryClient.invalidateQueries(privacyRequests);
  return taken?.numeroProtocolo;
}
