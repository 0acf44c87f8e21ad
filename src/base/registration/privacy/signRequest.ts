import { queryClient } from '@/core/query';
import { sign } from '@/journeys/order/sign';
import { privacyRequests } from './query';

/** Signs and sends a request. Resolves to its protocol number. */
export async function signRequest(title: string, send: (password: string) => Promise<{ numeroProtocolo: string }>) {
  const ending = await sign({ title, checksDevice: false, send });
  if (ending.kind !== 'done') return undefined;
  void queryClient.invalidateQueries(privacyRequests);
  return ending.answer.numeroProtocolo;
}
