export type Headers = Record<string, string | number>;
export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

export interface ServerMessage {
  method: Method;
  url: string;
  body?: unknown;
  headers?: Headers | null;
  /** By default 60 seconds, 20 for orders, and more for uploads. */
  timeoutMs?: number | null;
  /** The failure's message when the server gives none. */
  otherwise?: string;
}

/** The customer's password is sent in this header and nowhere else. */
export const CREDENTIAL = 'X-QOR-AUTH-CREDENTIAL';
/** Some systems require this header even without a password, so it may be there but empty. */
export const isSigned = (message: ServerMessage) => Boolean(envelope(message).get(CREDENTIAL));

/** Combines the message's headers with those that every request has. */
export function envelope(message: ServerMessage) {
  const headers = new globalThis.Headers({ Accept: 'application/json', 'Content-Type': 'application/json' });
  for (const [name, value] of Object.entries(message.headers ?? {})) {
    if (value === undefined || value === null) continue;
    // Headers can't contain accents or line breaks, but some values, such as the text of a receipt, do. Servers decode them, so what
    // only looks encoded is encoded too.
    headers.set(name, String(value).replace(/[^ -~]|%(?=[\dA-Fa-f]{2})/gu, encodeURIComponent));
  }
  return headers;
}
