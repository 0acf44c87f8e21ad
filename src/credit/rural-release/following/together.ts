import { customerText, KovError } from '@/core/errors';

/** What several failed calls have to say. Those that say the same say it once. */
export function tratarMensagensErroPromisse(results: PromiseSettledResult<unknown>[]): { message: string } {
  const texts = results.flatMap((result) => (result.status === 'rejected' ? [customerText(result.reason)] : []));
  return { message: [...new Set(texts)].join('\n\n') };
}

/** Waits for all of them. When some fail the customer reads of each. */
export async function together<T extends unknown[]>(...calls: { [K in keyof T]: Promise<T[K]> }): Promise<T> {
  const results = await Promise.allSettled(calls);
  const failure = results.find((result) => result.status === 'rejected');
  if (!failure) return Promise.all(calls) as Promise<T>;
  const { message } = tratarMensagensErroPromisse(results);
  // The failure itself knows more, such as that the login has expired.
  throw message === customerText(failure.reason) ? failure.reason : new KovError(message);
}
