import { whenLate } from '@/core/date';
import { KovError } from '@/core/errors';

/** Rejects if the promise takes longer than `ms`. */
export function timeoutPromise<T>(promise: Promise<T>, ms: number, message?: string | null): Promise<T> {
  return new Promise((resolve, reject) => {
    const stop = whenLate(ms, () => {
      const text = message ?? `Não foi possível executar a promise por que o tempo de ${ms} ms esgotou.`;
      reject(new KovError(text, { code: KovError.ERROR_CODES.TIMEOUT }));
    });
    promise.then(resolve, reject).finally(stop);
  });
}
