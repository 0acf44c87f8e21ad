// The list of a conversation, newest first. A line may bring a message twice, or late; these rules make neither show.
import type { ChatFile, Mark, Message } from './message';

const PROGRESS: Mark[] = ['', 'fail', 'sent', 'received', 'read'];

/** A mark never goes back: what was read stays read when the news of its arrival, or of a failure, comes later. */
const further = (a?: Mark, b?: Mark) => (PROGRESS.indexOf(b as Mark) > PROGRESS.indexOf(a as Mark) ? b : a);

const newestFirst = (a: Message, b: Message) => Number(b.staysLast ?? false) - Number(a.staysLast ?? false) || b.time - a.time;

function joined(known: Message, again: Message): Message {
  const isRemoved = known.isRemoved || again.isRemoved;
  const file = again.file && { ...known.file, ...again.file };
  return { ...known, ...again, isRemoved, file: file ?? known.file, mark: further(known.mark, again.mark) };
}

/** Takes messages in, each once and in its place. Of those with the same time, the one that came later is the newer. */
export function merge(messages: Message[], arrived: Message[]): Message[] {
  if (arrived.length === 0) return messages;
  const all = new Map<string, Message>();
  for (let index = messages.length - 1; index >= 0; index--) all.set(messages[index].id, messages[index]);
  for (const message of arrived) {
    const known = all.get(message.id);
    all.set(message.id, known ? joined(known, message) : message);
  }
  return [...all.values()].reverse().sort(newestFirst);
}

export const change = (messages: Message[], id: string, how: (message: Message) => Partial<Message>): Message[] =>
  messages.map((message) => (message.id === id ? { ...message, ...how(message) } : message));

export const advance = (messages: Message[], id: string, mark: Mark) =>
  change(messages, id, (message) => ({ mark: further(message.mark, mark) }));

/** A failed message is on its way once more. */
export const retry = (messages: Message[], id: string) => change(messages, id, () => ({ mark: '' }));

export const changeFile = (messages: Message[], id: string, changes: Partial<ChatFile>) =>
  change(messages, id, ({ file }) => ({ file: file && { ...file, ...changes } }));

export const without = (messages: Message[], id: string) => messages.filter((message) => message.id !== id);
