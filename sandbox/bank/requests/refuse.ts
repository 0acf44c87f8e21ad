/** Additional fields of the gateway's error responses. */
export interface Reason {
  /** A suggestion for the customer. */
  providencia?: string;
  codigoMensagem?: string | number;
  errorCode?: string;
  errorSequential?: string | number;
  identificadorOcorrencia?: string | number;
}

export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly reason: Reason,
  ) {
    super(message);
  }
}

/** Throw the result. The response is an error with this status, and the customer sees the message. */
export const refuse = (status: number, message: string, reason: Reason = {}) => new Refusal(status, message, reason);
