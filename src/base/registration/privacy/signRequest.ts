import { sign } from '@/journeys/order/sign';

/** Signs and sends a request. Resolves to its protocol number. */
export async function signRequest(title: string, send: (password: string) => Promise<{ numeroProtocolo: string }>) {
  const ending = await sign({ title, checksDevice: false, send });
  if (ending.kind !== 'done') return undefined;
  return ending.answer.numeroProtocolo;
}
