import { sign } from '@/journeys/order/sign';

/** Signs and sends a request. Resolves to its protocol number, or to '' if the bank doesn't tell it. */
export async function signRequest(title: string, send: (password: string) => Promise<{ numeroProtocolo?: string }>) {
  const done = await sign({ title, checksDevice: false, send });
  return done && (done.answer.numeroProtocolo ?? '');
}
