/** A failed call to the bank. Its `message` is what the customer reads. */
export class KovError extends Error {
  static ERROR_CODES = { NETWORK_ERROR: 'NETWORK_ERROR', TIMEOUT: 'TIMEOUT', UNAUTHORIZED: '401' } as const;

  /** The HTTP status as text, or one of `ERROR_CODES`. */
  code = '';
  /** The first line of the message: what the server said went wrong. */
  title: string;
  /** What the customer should do, as the server said it. */
  subject?: string;
  /** The title, where it is the server's own word and none of ours. */
  bankText?: string;
  errorCode?: string;
  errorSequential?: string | number;
  codigoMensagem?: string | number;
  /** No answer that can be read, a 408 or a 5xx: the bank may have acted all the same. */
  outcomeUnknown = false;
  /** The operation was to change something, not only to tell. */
  wasChanging?: boolean;

  constructor(message: string, fields: Partial<KovError> = {}) {
    super(message);
    this.title = message;
    Object.assign(this, fields);
  }
}
