import { useMemo } from 'react';
import { showUnreadMessages } from '@/base/tabs/badges';
import type { AccountRecord } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { reloadAnswer, useAnswer } from '@/core/query';
import { KovRNNotificationManager } from '@/core/shell';
import { scopedStore } from '@/core/state';
import { KovUser } from '@/core/user';
import { getMessagesByCategory, nonReadNotifications } from './categories';
import { convertRawNotification, type Message, type RawMessage } from './Message';
import { getMessagesByAccount } from './owner';

/** Messages that the bank sends after the login. They aren't stored on the phone. */
const appended = scopedStore('customer', () => ({ messages: [] as RawMessage[], deleted: [] as string[] }));

function tellFailure(): never {
  throw new KovError('Seu celular não mostrou as mensagens. Tente de novo.');
}

const loadInbox = async () => {
  const received: RawMessage[] = JSON.parse(await KovRNNotificationManager.getMessages().catch(tellFailure));
  const messages = [...appended.getState().messages, ...received].flatMap((raw) => convertRawNotification(raw) ?? []);
  // The bank sends its own messages again each time the home asks. Keep the first copy, because it knows whether it was read.
  const once = new Map(messages.reverse().map((message) => [message.codigoDoPush, message]));
  return [...once.values()].reverse().sort((one, other) => Number(other.date) - Number(one.date));
};

/** The messages of all accounts on this phone. They update themselves when new ones arrive. */
export const useAllMessages = () => useAnswer(loadInbox);

/** The messages of one account, optionally of a single category. */
export function useMessages(account: AccountRecord, category?: string) {
  const { data, error, refetch } = useAllMessages();
  const own = useMemo(
    () => data && getMessagesByCategory(category, getMessagesByAccount(account, data)),
    [data, account, category],
  );
  return { data: own, error, refetch };
}

const changeAppended = (change: (messages: RawMessage[]) => RawMessage[]) =>
  appended.setState(({ messages }) => ({ messages: change(messages) }));

/** Manages the messages of all accounts on this phone. */
export const MessagesDataSource = {
  /** Reads the messages again, for all screens that show them. */
  async updateMessagesAndBadges(): Promise<void> {
    const messages = await reloadAnswer(loadInbox).catch(() => undefined); // the screens show the error
    if (messages) showBadges(messages);
    EventBus.publish(LIRRA_CONSTANTS.UPDATE_MESSAGES);
  },

  /** The home calls this with the same messages again and again. Those that the customer has deleted stay deleted. */
  appendMessages(messages: object[]): Promise<void> {
    const { deleted } = appended.getState();
    const added = (messages as (RawMessage | null)[]).filter((each) => each !== null);
    changeAppended((before) => [...before, ...added.filter(({ codigoDoPush }) => !deleted.includes(String(codigoDoPush)))]);
    return MessagesDataSource.updateMessagesAndBadges();
  },

  async markAsReadSelectedMessages(codes: string[]): Promise<void> {
    await KovRNNotificationManager.markMessagesAsRead(codes);
    changeAppended((all) => all.map((each) => (codes.includes(String(each.codigoDoPush)) ? { ...each, lida: true } : each)));
    await MessagesDataSource.updateMessagesAndBadges();
  },

  async deleteSelectedMessages(codes: string[]): Promise<void> {
    await KovRNNotificationManager.deleteMessages(codes);
    changeAppended((all) => all.filter(({ codigoDoPush }) => !codes.includes(String(codigoDoPush))));
    appended.setState(({ deleted }) => ({ deleted: [...deleted, ...codes] }));
    await MessagesDataSource.updateMessagesAndBadges();
  },
};

function showBadges(messages: Message[]) {
  const { account } = KovUser;
  if (account) showUnreadMessages(nonReadNotifications(getMessagesByAccount(account, messages)).length);
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_LOGIN_MESSAGES_BADGE);
}
