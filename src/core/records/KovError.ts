/** An error whose `message` is written for the customer. Most are refusals of the bank, or failed requests. */
export class KovError extends Error {
  static ERROR_CODES = { NETWORK_ERROR: 'NETWORK_ERROR', TIMEOUT: 'TIMEOUT', UNAUTHORIZED: '401' } as const;

  /** The HTTP status as text, or one of `ERROR_CODES`. */
  code = '';
  /** First line of the message: what went wrong, in the server's words. */
  title: string;
  /** The server's advice on what to do about it. */
  subject?: string;
  /** The title, but only if the server wrote it. Absent when the text is our own. */
  bankText?: string;
  errorCode?: string;
  errorSequential?: string | number;
  codigoMensagem?: string | number;
  /** The bank certainly hasn't carried out the request: it has refused it, or the request was never sent. */
  nothingDone = false;
  /** The failed operation would have changed something at the bank. */
  wasChanging?: boolean;
  /** The bank has refused this change, but the answer to the same one got lost before. So it may refuse because it's already done. */
  perhapsDone?: boolean;

  /** With a `subject`, the message consists of both, so that no alert leaves it out. */
  constructor(message: string, fields: Partial<KovError> = {}) {
    const { subject } = fields;
    super(subject && !message.includes(subject) ? `${message}\n${subject}` : message);
    this.title = message;
    Object.assign(this, fields);
  }
}
