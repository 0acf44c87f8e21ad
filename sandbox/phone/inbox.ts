import { momentOf } from '@/core/date';
import { newDate } from '@/core/date/read';
import type { NativeModules } from '@/core/shell';
import type { SentMessage } from '../bank/messages';
import { HOSTS, MESSAGES_PATH } from '../hosts';
import { recall, remember } from './memory';

type Shell = NativeModules['KovRNNotificationManager'];
type Inbox = Pick<Shell, 'getMessages' | 'markMessagesAsRead' | 'deleteMessages' | 'showNotificationBadge'>;

const ASKS_EVERY = 30_000;

/** Messages from more than a day before the phone was first used count as read on another phone. */
const isFromBefore = ({ timestampCriacaoNotificacao: time }: SentMessage, first: number) =>
  momentOf(newDate(time)) < first - 24 * 3_600_000;

const codesOf = (messages: SentMessage[]) => messages.map(({ codigoDoPush }) => codigoDoPush).join();

/** The messages that the bank has sent to this phone. The phone itself only stores which ones were read or deleted. */
export function createInbox(fetch: typeof globalThis.fetch, onNews: () => void): Inbox {
  let messages: SentMessage[] = [];
  let asking: Promise<void> | undefined;
  let isOpen = false;
  const first = recall<number>('first messages') ?? Date.now();
  remember('first messages', first);
  const marks = { read: new Set(recall<string[]>('read')), deleted: new Set(recall<string[]>('deleted')) };

  /** Returns whether messages have arrived or were withdrawn. Without a connection, the phone shows those that it has. */
  async function askBank(): Promise<boolean> {
    try {
      const reply = await fetch(`https://${HOSTS.CENTRALIZADOR_SERVER}${MESSAGES_PATH}`);
      if (!reply.ok) return false;
      const before = codesOf(messages);
      messages = await reply.json();
      return codesOf(messages) !== before;
    } catch {
      return false;
    }
  }

  /** Whoever asks, the app learns of news, because it shows their number in several places. */
  const askOnce = () => {
    asking ??= askBank()
      .then((hasChanged) => {
        if (hasChanged && isOpen) onNews();
      })
      .finally(() => {
        asking = undefined;
      });
    return asking;
  };

  async function inbox() {
    await askOnce();
    if (!isOpen) setInterval(askOnce, ASKS_EVERY);
    isOpen = true;
    return messages
      .filter(({ codigoDoPush }) => !marks.deleted.has(codigoDoPush))
      .map((message) => ({ ...message, lida: marks.read.has(message.codigoDoPush) || isFromBefore(message, first) }));
  }

  const mark = (as: keyof typeof marks) => async (codes: string[]) => {
    for (const code of codes) marks[as].add(code);
    remember(as, [...marks[as]]);
  };

  return {
    getMessages: async () => JSON.stringify(await inbox()),
    markMessagesAsRead: mark('read'),
    deleteMessages: mark('deleted'),
    async showNotificationBadge(callback) {
      const hasUnread = (await inbox()).some(({ lida }) => !lida);
      callback(null, hasUnread);
    },
  };
}
