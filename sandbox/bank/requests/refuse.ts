/** What the gateway's error answers may carry besides their message. */
export interface Reason {
  /** What the customer should do. */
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

/** To be thrown: the answer is an error with this status, and the customer reads the message. */
export const refuse = (status: number, message: string, reason: Reason = {}) => new Refusal(status, message, reason);
