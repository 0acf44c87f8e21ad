export type Headers = Record<string, string | number>;
export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** What goes to the bank. */
export interface Message {
  method: Method;
  url: string;
  body?: unknown;
  headers?: Headers | null;
  /** 60 seconds when absent; `Infinity` for what takes long to send. */
  timeoutMs?: number | null;
  /** What its failure says where the server says nothing. */
  otherwise?: string;
}

/** The customer's password. It travels in this header and nowhere else. */
export const CREDENTIAL = 'X-QOR-AUTH-CREDENTIAL';
/** Some systems want the header always; without a password it is empty. */
export const isSigned = (message: Message) => Boolean(envelope(message).get(CREDENTIAL));

/** The message's headers over the ones that every message has. */
export function envelope(message: Message) {
  const headers = new globalThis.Headers({ Accept: 'application/json', 'Content-Type': 'application/json' });
  for (const [name, value] of Object.entries(message.headers ?? {})) {
    // A header carries no accents and line breaks, which the text of a receipt has.
    if (value !== undefined && value !== null) headers.set(name, String(value).replace(/[^ -~]/gu, encodeURIComponent));
  }
  return headers;
}
