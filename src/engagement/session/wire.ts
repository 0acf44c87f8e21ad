// The format of the messages between the app and the engagement service: two topics for each connected phone, and JSON with an
// id, a service and an operation.
// Not from its index: on the development server, that also loads what needs a window, and the broker's worker has none.
import { readJson } from '@/core/request/answer';

/** The name of a message. `P` is the type of its payload. */
export interface BrokerMessage<P = unknown> {
  service: string;
  operation: string;
  version?: number;
  /** Never set, it only carries the type. */
  payload?: P;
}

export const message = <P = void>(service: string, operation: string, version?: number): BrokerMessage<P> => ({
  service,
  operation,
  ...(version !== undefined && { version }),
});

export const nameOf = ({ service, operation }: BrokerMessage) => `${service}/${operation}`;

export interface Envelope extends BrokerMessage {
  /** The broker may deliver a message twice. This id shows that. */
  id: string;
}

export const topicsOf = ({ id, wireID }: { id: string; wireID: string }) => ({
  toService: `engagement/${id}/${wireID}/service`,
  toCustomer: `engagement/${id}/${wireID}/customer`,
});

/** Returns undefined if the text isn't a valid message. */
export function readEnvelope(text: string): Envelope | undefined {
  try {
    const envelope = readJson(text);
    return [envelope.id, envelope.service, envelope.operation].every((part) => typeof part === 'string') ? envelope : undefined;
  } catch {
    return undefined;
  }
}

const REMEMBERED = 2000;

/** Returns a function that tells whether it sees an id for the first time. */
export function firstSight(): (id: string) => boolean {
  const seen = new Set<string>();
  return (id) => {
    if (seen.has(id)) return false;
    seen.add(id);
    if (seen.size > REMEMBERED) seen.delete(seen.values().next().value as string);
    return true;
  };
}
