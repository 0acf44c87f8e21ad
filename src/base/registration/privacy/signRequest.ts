import { sign } from '@/journeys/order/sign';

/** Signs and sends a request. Resolves to its protocol number. */
export async function signRequest(title: string, send: (password: string) => Promise<{ numeroProtocolo: string }>) {
  const done = await sign({ title, checksDevice: false, send });
  if (!done) return undefined;
  return done.answer.numeroProtocolo;
}
