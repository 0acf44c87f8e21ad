import type { KovError } from '@/core/errors';
import { withQuery } from './addresses';
import type { Answer } from './answer';
import type { Headers } from './message';
import { send } from './send';

type Content = object | null;

/** The one road to the bank's servers, for addresses that no operation declares. */
export const KovRequest = {
  post: <T = any>(url: string, body?: Content, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'POST', url, body: body ?? undefined, headers, logOk: true }),
  put: <T = any>(url: string, body?: Content, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'PUT', url, body: body ?? undefined, headers, logOk: true }),
  get: <T = any>(url: string, query?: Content, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'GET', url: withQuery(url, query), headers, logOk: true }),
  delete: <T = any>(url: string, query?: Content, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'DELETE', url: withQuery(url, query), headers, logOk: true }),

  /** A POST that always has a body. */
  doRequest: <T = any>(url: string, body?: Content, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'POST', url, body: body ?? {}, headers }),

  /** As `doRequest`, but answered from what was kept while the server stands by it. Without `onError` a failure is unhandled. */
  doRequest2<T = any>(
    url: string,
    body: Content | undefined,
    onOk: (answer: Answer<T>) => void,
    onError?: ((error: KovError) => void) | null,
    headers?: Headers,
  ): void {
    send({ method: 'POST', url, body: body ?? {}, headers, versioned: true }).then(onOk, onError);
  },

  /** The parsed answer as it comes, also of a refusal. */
  requestServer: <T = any>(url: string, body: unknown = {}, timeoutMs?: number): Promise<T> =>
    send({ method: 'POST', url, body, timeoutMs, read: JSON.parse, anyStatus: true }),

  /** For bodies that carry files: it may take as long as it takes. */
  requestLargeFiles: <T = any>(url: string, body: object, headers?: Headers): Promise<Answer<T>> =>
    send({ method: 'POST', url, body, headers, timeoutMs: Number.POSITIVE_INFINITY }),
};
