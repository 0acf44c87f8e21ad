import type { NativeModules } from '@/core/shell';
import { recall, remember } from './memory';
import type { SampleMessage } from './sample-messages';

type Inbox = Pick<NativeModules['KovRNNotificationManager'], 'getMessages' | 'markMessagesAsRead' | 'deleteMessages'>;

const NEXT_COMES_IN = 30_000;

/** What the bank sends to this phone. From the first look on, it sends more. */
export function createInbox(onNews: () => void): Inbox {
  let messages: SampleMessage[] | undefined;
  const keep = (next: SampleMessage[]) => {
    messages = next;
    remember('messages', next);
    return next;
  };

  async function open(): Promise<SampleMessage[]> {
    if (messages) return messages;
    const { createNextMessage, createMessages } = await import('./sample-messages');
    if (messages) return messages;
    setInterval(() => {
      keep([createNextMessage(), ...(messages ?? [])]);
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
