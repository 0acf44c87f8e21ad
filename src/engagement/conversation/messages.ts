// Functions for the list of messages, newest first. The same message may arrive twice or late; these functions hide that.
import type { ChatFile, Mark, ShownMessage } from './message';

const PROGRESS: Mark[] = ['', 'fail', 'sent', 'received', 'read'];

/** A mark never goes backwards: a message that has been read stays "read" even if "received" or "fail" arrives later. */
const further = (a?: Mark, b?: Mark) => (PROGRESS.indexOf(b as Mark) > PROGRESS.indexOf(a as Mark) ? b : a);

const newestFirst = (a: ShownMessage, b: ShownMessage) =>
  Number(b.staysLast ?? false) - Number(a.staysLast ?? false) || b.time - a.time;

function joined(known: ShownMessage, again: ShownMessage): ShownMessage {
  const isRemoved = known.isRemoved || again.isRemoved;
  const file = again.file && { ...known.file, ...again.file };
  return { ...known, ...again, isRemoved, file: file ?? known.file, mark: further(known.mark, again.mark) };
}

/**
 * Adds messages in the right places, without duplicates. If two have the same time, the one that arrived later counts as newer.
 */
export function merge(messages: ShownMessage[], arrived: ShownMessage[]): ShownMessage[] {
  if (arrived.length === 0) return messages;
  const all = new Map<string, ShownMessage>();
  for (let index = messages.length - 1; index >= 0; index--) all.set(messages[index].id, messages[index]);
  for (const message of arrived) {
    const known = all.get(message.id);
    all.set(message.id, known ? joined(known, message) : message);
  }
  return [...all.values()].reverse().sort(newestFirst);
}

export const change = (
  messages: ShownMessage[],
  id: string,
  how: (message: ShownMessage) => Partial<ShownMessage>,
): ShownMessage[] => messages.map((message) => (message.id === id ? { ...message, ...how(message) } : message));

export const advance = (messages: ShownMessage[], id: string, mark: Mark) =>
  change(messages, id, (message) => ({ mark: further(message.mark, mark) }));

/** Marks a failed message as being sent again. */
export const markSending = (messages: ShownMessage[], id: string) => change(messages, id, () => ({ mark: '' }));

export const changeFile = (messages: ShownMessage[], id: string, changes: Partial<ChatFile>) =>
  change(messages, id, ({ file }) => ({ file: file && { ...file, ...changes } }));

export const withoutMessage = (messages: ShownMessage[], id: string) => messages.filter((message) => message.id !== id);
