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
    /** Nobody can do this any more, whatever they change. */
    readonly isFinal = false,
  ) {
    super(message);
  }
}

/** For a `catch` that can only deal with refusals. Anything else is a fault, and is thrown again. */
export function asRefusal(problem: unknown): Refusal {
  if (problem instanceof Refusal) return problem;
  throw problem;
}

/** Does what the bank may refuse. Returns the refusal, or undefined if there was none. */
export function refusalOf(act: () => unknown): Refusal | undefined {
  try {
    act();
    return undefined;
  } catch (problem) {
    return asRefusal(problem);
  }
}

/** Throw the result. The response is an error with this status, and the customer sees the message. */
export const refuse = (status: number, message: string, reason: Reason = {}) => new Refusal(status, message, reason);

/**
 * For what nobody can do any more, such as paying a bill that has been paid or cancelled. An order for it that still waits for a signature
 * ends with this message.
 */
export const refuseForGood = (message: string, reason: Reason = {}) => new Refusal(422, message, reason, true);
