// How the application and the engagement service talk: two topics for each connected phone, and JSON in an envelope.

/** What a message is called. `P` is its payload. */
export interface Message<P = unknown> {
  service: string;
  operation: string;
  version?: number;
  /** Never there: it only carries the type. */
  payload?: P;
}

export const message = <P = void>(service: string, operation: string, version?: number): Message<P> => ({
  service,
  operation,
  ...(version !== undefined && { version }),
});

export const nameOf = ({ service, operation }: Message) => `${service}/${operation}`;

export interface Envelope extends Message {
  /** The broker may hand a message over twice: this tells the second time. */
  id: string;
}

export const topicsOf = ({ id, wireID }: { id: string; wireID: string }) => ({
  toService: `engagement/${id}/${wireID}/service`,
  toCustomer: `engagement/${id}/${wireID}/customer`,
});

/** Nothing for what is no envelope. */
export function readEnvelope(text: string): Envelope | undefined {
  try {
    const envelope = JSON.parse(text);
    return [envelope.id, envelope.service, envelope.operation].every((part) => typeof part === 'string') ? envelope : undefined;
  } catch {
    return undefined;
  }
}

const REMEMBERED = 2000;

/** Gives the test whether an id comes for the first time. */
export function firstSight(): (id: string) => boolean {
  const seen = new Set<string>();
  return (id) => {
    if (seen.has(id)) return false;
    seen.add(id);
    if (seen.size > REMEMBERED) seen.delete(seen.values().next().value as string);
    return true;
  };
}
