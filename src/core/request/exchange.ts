import { CONNECTION_ERROR_MESSAGE, KovError, TIMEOUT_ERROR_MESSAGE } from '@/core/errors';
import { shellFetch } from '@/core/shell';
import { KovUser } from '@/core/user';
import { unanswered, unlessSigned } from './failures';
import { envelope, type ServerMessage } from './message';
import { timeoutPromise } from './timeoutPromise';

export interface ServerAnswer {
  status: number;
  text: string;
}

/** Phones, and pages without HTTPS, have no `crypto.randomUUID`. */
export const uniqueId = () => `${Date.now()}-${Math.random().toString(36).slice(2)}`;

let ordersUnderWay = 0;

/** Sends an order. Customers wait for it before a covered screen, and the bank can be asked what has become of it. So it gets less time. */
export async function asOrder<A>(send: () => Promise<A>): Promise<A> {
  ordersUnderWay += 1;
  try {
    return await send();
  } finally {
    ordersUnderWay -= 1;
  }
}

/**
 * Photos and documents can take many minutes on a slow connection. But a connection that has broken off may never report it, and
 * the loader would cover the screen for ever. So they get more time the longer they are.
 */
const timeFor = (content = '') => Math.max(ordersUnderWay > 0 ? 20_000 : 60_000, content.length / SLOWEST);
/** In characters per millisecond: slower than any connection on which customers would still wait. */
const SLOWEST = 3;

/** Sends one request and returns the answer's text, whatever its status. */
export async function exchange(message: ServerMessage): Promise<ServerAnswer> {
  const { method, url } = message;
  const body = JSON.stringify(message.body);
  const timeoutMs = message.timeoutMs ?? timeFor(body);
  const abort = new AbortController();
  const headers = envelope(message);
  // If the connection closes before the answer, browsers repeat a request by themselves. This tells the bank that it's the same one.
  headers.set('Idempotency-Key', uniqueId());
  const content = { method, headers, body, signal: abort.signal };
  const transfer = async () => {
    const response = await shellFetch(url, content);
    // The answer to a GET may be an old copy.
    if (method !== 'GET') KovUser.hearDate(response.headers.get('date'));
    return { status: response.status, text: await response.text() };
  };

  try {
    return await timeoutPromise(transfer(), timeoutMs);
  } catch (failure) {
    abort.abort();
    const timeIsOver = failure instanceof KovError;
    if (timeIsOver) throw unanswered(message, KovError.ERROR_CODES.TIMEOUT, unlessSigned(message, TIMEOUT_ERROR_MESSAGE));
    throw unanswered(message, KovError.ERROR_CODES.NETWORK_ERROR, unlessSigned(message, CONNECTION_ERROR_MESSAGE));
  }
}
