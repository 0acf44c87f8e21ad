/** A failed call to the bank. Its `message` is what the customer reads. */
export class KovError extends Error {
  static ERROR_CODES = { NETWORK_ERROR: 'NETWORK_ERROR', TIMEOUT: 'TIMEOUT', UNAUTHORIZED: '401' } as const;

  /** The HTTP status as text, or one of `ERROR_CODES`. */
  code = '';
  /** The first line of the message: what the server said went wrong. */
  title: string;
  /** What the customer should do, as the server said it. */
  subject?: string;
  errorCode?: string;
  errorSequential?: string | number;
  codigoMensagem?: string | number;
  /** Nobody told how the call ended. The bank may have acted: look before offering another try. */
  outcomeUnknown = false;

  constructor(message: string, fields: Partial<KovError> = {}) {
    super(message);
    this.title = message;
    Object.assign(this, fields);
  }
}
