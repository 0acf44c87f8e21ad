import { customerText, KovError } from '@/core/errors';

/** Combines the messages of several failed requests, without duplicates. */
export function tratarMensagensErroPromisse(results: PromiseSettledResult<unknown>[]): { message: string } {
  const texts = results.flatMap((result) => (result.status === 'rejected' ? [customerText(result.reason)] : []));
  return { message: [...new Set(texts)].join('\n\n') };
}

/** Waits for all requests. If some fail, the customer sees all of their messages. */
export async function together<T extends unknown[]>(...calls: { [K in keyof T]: Promise<T[K]> }): Promise<T> {
  const results = await Promise.allSettled(calls);
  const failure = results.find((result) => result.status === 'rejected');
  if (!failure) return Promise.all(calls) as Promise<T>;
  const { message } = tratarMensagensErroPromisse(results);
  // If there is only one message, keep the original error, which may say for example that the login has expired.
  throw message === customerText(failure.reason) ? failure.reason : new KovError(message, { code: failure.reason.code });
}
