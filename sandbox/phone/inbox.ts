import type { NativeModules } from '@/core/shell';
import type { SentMessage } from '../bank/messages';
import { HOSTS, MESSAGES_PATH } from '../hosts';
import { recall, remember } from './memory';
import type { SampleMessage } from './sample-messages';

type Inbox = Pick<NativeModules['KovRNNotificationManager'], 'getMessages' | 'markMessagesAsRead' | 'deleteMessages'>;

const NEXT_COMES_IN = 30_000;

/** What the bank sends to this phone. From the first look on, it sends more. */
export function createInbox(fetch: typeof globalThis.fetch, onNews: () => void): Inbox {
  let messages: SampleMessage[] | undefined;
  const keep = (next: SampleMessage[]) => {
    messages = next;
    remember('messages', next);
    return next;
  };

  /** What the customer has deleted doesn't come again. */
  const received = new Set(recall<string[]>('received'));
  const fetchSent = (): Promise<SentMessage[]> =>
    fetch(`https://${HOSTS.CENTRALIZADOR_SERVER}${MESSAGES_PATH}`)
      .then((reply) => (reply.ok ? reply.json() : []))
      .catch(() => []);

  async function open(): Promise<SampleMessage[]> {
    if (messages) return messages;
    const { createNextMessage, createMessages, receive } = await import('./sample-messages');
    if (messages) return messages;
    setInterval(async () => {
      const sent = await fetchSent();
      const news = sent.filter(({ codigoDoPush }) => !received.has(codigoDoPush));
      for (const { codigoDoPush } of news) received.add(codigoDoPush);
      remember('received', [...received]);
      keep([...news.map(receive), createNextMessage(), ...(messages ?? [])]);
      onNews();
    }, NEXT_COMES_IN);
    return keep(recall<SampleMessage[]>('messages') ?? createMessages());
  }

  return {
    getMessages: async () => JSON.stringify(await open()),
    async markMessagesAsRead(codes) {
      const read = (message: SampleMessage) => (codes.includes(message.codigoDoPush) ? { ...message, lida: true } : message);
      keep((await open()).map(read));
    },
    async deleteMessages(codes) {
      keep((await open()).filter(({ codigoDoPush }) => !codes.includes(codigoDoPush)));
    },
  };
}
