import { customerText, KovError, lacksConnection } from '@/core/errors';

/** Combines the messages of several failed requests, without duplicates. */
export function tratarMensagensErroPromisse(results: PromiseSettledResult<unknown>[]): { message: string } {
  const texts = results.flatMap((result) => (result.status === 'rejected' ? [customerText(result.reason)] : []));
  return { message: [...new Set(texts)].join('\n\n') };
}

/** Waits for all requests. If some fail, the customer sees all of their messages. */
export async function together<T extends unknown[]>(...calls: { [K in keyof T]: Promise<T[K]> }): Promise<T> {
  const results = await Promise.allSettled(calls);
  const failures = results.flatMap((result) => (result.status === 'rejected' ? [result.reason] : []));
  // If the line was lost, the screen loads by itself once it's back, so that failure counts most.
  const failure = failures.find(lacksConnection) ?? failures.at(0);
  if (!failure) return Promise.all(calls) as Promise<T>;
  const { message } = tratarMensagensErroPromisse(results);
  // If there is only one message, keep the original error, which may say for example that the login has expired.
  throw message === customerText(failure) ? failure : new KovError(message, { code: failure.code });
}
