import { CONNECTION_ERROR_MESSAGE, KovError, TIMEOUT_ERROR_MESSAGE } from '@/core/errors';
import { shellFetch } from '@/core/shell';
import { KovUser } from '@/core/user';
import { unanswered, unlessSigned } from './failures';
import { envelope, type Message } from './message';
import { timeoutPromise } from './timeoutPromise';

export interface ServerAnswer {
  status: number;
  text: string;
}

/** In characters. A longer request contains photos or documents, which can take many minutes on a slow connection. */
const LARGE = 100_000;

/** Sends one request and returns the answer's text, whatever its status. */
export async function exchange(message: Message): Promise<ServerAnswer> {
  const { method, url } = message;
  const body = JSON.stringify(message.body);
  const timeoutMs = message.timeoutMs ?? (body?.length > LARGE ? Infinity : 60_000);
  const line = new AbortController();
  const content = { method, headers: envelope(message), body, signal: line.signal };
  const transfer = async () => {
    const response = await shellFetch(url, content);
    // The answer to a GET may be an old copy.
    if (method !== 'GET') KovUser.hearDate(response.headers.get('date'));
    return { status: response.status, text: await response.text() };
  };

  try {
    return await (timeoutMs === Infinity ? transfer() : timeoutPromise(transfer(), timeoutMs));
  } catch (failure) {
    line.abort();
    const timeIsOver = failure instanceof KovError;
    if (timeIsOver) throw unanswered(message, KovError.ERROR_CODES.TIMEOUT, TIMEOUT_ERROR_MESSAGE);
    throw unanswered(message, KovError.ERROR_CODES.NETWORK_ERROR, unlessSigned(message, CONNECTION_ERROR_MESSAGE));
  }
}
