import { KovError } from '@/core/errors';

/** How late a timer is at least if the phone has stopped the app in the background, and the time that an answer gets after that. */
const WAS_AWAY = 3000;
const AFTER_RETURN = 5000;

/**
 * Rejects if the promise takes longer than `ms`. When the customer returns to the app, the time is often over before an answer that has
 * come in the meantime can be read. So it gets a little more time.
 */
export function timeoutPromise<T>(promise: Promise<T>, ms: number, message?: string | null): Promise<T> {
  return new Promise((resolve, reject) => {
    const giveUp = () => {
      const text = message ?? `Não foi possível executar a promise por que o tempo de ${ms} ms esgotou.`;
      reject(new KovError(text, { code: KovError.ERROR_CODES.TIMEOUT }));
    };
    const due = Date.now() + ms;
    let timer = setTimeout(() => {
      if (Date.now() - due < WAS_AWAY) giveUp();
      else timer = setTimeout(giveUp, AFTER_RETURN);
    }, ms);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
