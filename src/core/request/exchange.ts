import { CONNECTION_ERROR_MESSAGE, KovError, TIMEOUT_ERROR_MESSAGE } from '@/core/errors';
import { shellFetch } from '@/core/shell';
import { unanswered, unlessSigned } from './failures';
import { timeoutPromise } from './timeoutPromise';

const { TIMEOUT, NETWORK_ERROR } = KovError.ERROR_CODES;

export type Headers = Record<string, string | number>;
export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** The customer's password. It travels in this header and nowhere else. */
export const CREDENTIAL = 'X-QOR-AUTH-CREDENTIAL';

export interface Message {
  method: Method;
  url: string;
  body?: unknown;
  headers?: Headers;
  /** 60 seconds when absent; `Infinity` for what takes long to send. */
  timeoutMs?: number;
}

export interface ServerAnswer {
  status: number;
  text: string;
}

export const isSigned = (message: Message) => envelope(message.headers).has(CREDENTIAL);

/** Sends one message and reads the answer's text, whatever its status. */
export async function exchange(message: Message): Promise<ServerAnswer> {
  const { method, url, timeoutMs = 60_000 } = message;
  const line = new AbortController();
  const content = { method, headers: envelope(message.headers), body: JSON.stringify(message.body), signal: line.signal };
  const transfer = async () => {
    const response = await shellFetch(url, content);
    return { status: response.status, text: await response.text() };
  };
  try {
    return await (timeoutMs === Infinity ? transfer() : timeoutPromise(transfer(), timeoutMs, TIMEOUT_ERROR_MESSAGE));
  } catch (failure) {
    line.abort();
    const timedOut = failure instanceof KovError;
    if (timedOut) throw unanswered(message, TIMEOUT, TIMEOUT_ERROR_MESSAGE);
    throw unanswered(message, NETWORK_ERROR, unlessSigned(message, CONNECTION_ERROR_MESSAGE));
  }
}

function envelope(own?: Headers | null) {
  const headers = new globalThis.Headers({ Accept: 'application/json', 'Content-Type': 'application/json' });
  for (const [name, value] of Object.entries(own ?? {})) {
    // A header carries no accents and line breaks, which the text of a receipt has.
    if (value !== undefined && value !== null) headers.set(name, String(value).replace(/[^ -~]/gu, encodeURIComponent));
  }
  return headers;
}
