import type { KovError } from '@/core/errors';
import { withQuery } from './addresses';
import { type Answer, readAnswer, understand } from './answer';
import type { Headers } from './message';
import { send } from './send';

type Content = object | null;

/** For requests to addresses that no operation declares. New code should declare an operation instead. */
export const KovRequest = {
  post: <T = any>(url: string, body?: Content, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'POST', url, body: body ?? undefined, headers, logOk: true }),
  put: <T = any>(url: string, body?: Content, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'PUT', url, body: body ?? undefined, headers, logOk: true }),
  get: <T = any>(url: string, query?: Content, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'GET', url: withQuery(url, query), headers, logOk: true }),
  delete: <T = any>(url: string, query?: Content, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'DELETE', url: withQuery(url, query), headers, logOk: true }),

  /** A POST that always sends a body, even an empty one. */
  doRequest: <T = any>(url: string, body?: Content, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'POST', url, body: body ?? {}, headers }),

  /**
   * Like `doRequest`, but uses a stored answer as long as the server considers it valid. Without `onError`, a failure is an
   * unhandled rejection.
   */
  doRequest2<T = any>(
    url: string,
    body: Content | undefined,
    onOk: (answer: Answer<T>) => void,
    onError?: ((error: KovError) => void) | null,
    headers?: Headers,
  ): void {
    send({ method: 'POST', url, body: body ?? {}, headers, versioned: true }).then(onOk, onError);
  },

  /** Returns the parsed answer as it is, even if the bank refuses the request. */
  requestServer: <T = any>(url: string, body: unknown = {}, timeoutMs?: number): Promise<T> =>
    send({ method: 'POST', url, body, timeoutMs, read: JSON.parse, anyStatus: true }),

  /** For whole files, which may take longer. An answer that isn't JSON is returned as text, because it may be the file itself. */
  requestLargeFiles: <T = any>(url: string, body: object, headers?: Headers): Promise<Answer<T> | string> =>
    send({
      method: 'POST',
      url,
      body,
      headers,
      timeoutMs: 600_000,
      read: (text) => (understand(text, readAnswer) ?? { result: text }).result,
    }),
};
