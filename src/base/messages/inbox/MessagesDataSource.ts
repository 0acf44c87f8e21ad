import { useMemo } from 'react';
import { showUnreadMessages } from '@/base/tabs/badges';
import type { AccountRecord } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { reloadAnswer, useAnswer } from '@/core/query';
import { KovRNNotificationManager, NOT_AVAILABLE, shellHas } from '@/core/shell';
import { scopedStore } from '@/core/state';
import { json, persisted } from '@/core/storage';
import { KovUser } from '@/core/user';
import { getMessagesByCategory, nonReadNotifications } from './categories';
import { convertRawNotification, type InboxMessage, type RawMessage } from './InboxMessage';
import { getMessagesByAccount } from './owner';

/** Messages that the bank sends after each login. They aren't stored on the phone. */
const appended = scopedStore('customer', () => ({ messages: [] as RawMessage[] }));

/** Which messages the customer has read and deleted. The bank doesn't know, and sends them as new ones again. */
const handled = persisted('@MESSAGES:handled', json({ read: [] as string[], deleted: [] as string[] }), 'customer');

const loadInbox = async () => {
  const text = await KovRNNotificationManager.getMessages().catch(() => {
    const mayRetry = shellHas('KovRNNotificationManager', 'getMessages');
    throw new KovError(mayRetry ? 'Seu celular não mostrou as mensagens. Tente de novo.' : NOT_AVAILABLE);
  });
  const received: RawMessage[] = JSON.parse(text || '[]') ?? [];
  const { read, deleted } = await handled.get();
  const added = convert(appended.getState().messages)
    .filter(({ codigoDoPush }) => !deleted.includes(codigoDoPush))
    .map((message) => (read.includes(message.codigoDoPush) ? { ...message, lida: true } : message));
  // The home gets the same messages again and again.
  const once = new Map([...added, ...convert(received)].map((message) => [message.codigoDoPush, message]));
  return [...once.values()].sort((one, other) => Number(other.date) - Number(one.date));
};

const convert = (messages: RawMessage[]) => messages.flatMap((raw) => convertRawNotification(raw) ?? []);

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

async function remember(change: 'read' | 'deleted', codes: string[]): Promise<void> {
  const sent = appended.getState().messages.map(({ codigoDoPush }) => String(codigoDoPush));
  const own = codes.filter((code) => sent.includes(code));
  if (own.length === 0) return;
  const known = await handled.get();
  await handled.set({ ...known, [change]: [...new Set([...known[change], ...own])] });
}

/** Manages the messages of all accounts on this phone. */
export const MessagesDataSource = {
  /** Reads the messages again, for all screens that show them. */
  async updateMessagesAndBadges(): Promise<void> {
    const messages = await reloadAnswer(loadInbox).catch(() => undefined); // the screens show the error
    if (messages) showBadges(messages);
    EventBus.publish(LIRRA_CONSTANTS.UPDATE_MESSAGES);
  },

  appendMessages(messages: object[]): Promise<void> {
    const added = (messages as (RawMessage | null)[]).filter((each) => each !== null);
    appended.setState((before) => ({ messages: [...before.messages, ...added] }));
    return MessagesDataSource.updateMessagesAndBadges();
  },

  async markAsReadSelectedMessages(codes: string[]): Promise<void> {
    await KovRNNotificationManager.markMessagesAsRead(codes);
    await remember('read', codes);
    await MessagesDataSource.updateMessagesAndBadges();
  },

  async deleteSelectedMessages(codes: string[]): Promise<void> {
    await KovRNNotificationManager.deleteMessages(codes);
    await remember('deleted', codes);
    await MessagesDataSource.updateMessagesAndBadges();
  },
};

function showBadges(messages: InboxMessage[]) {
  const { account } = KovUser;
  if (account) showUnreadMessages(nonReadNotifications(getMessagesByAccount(account, messages)).length);
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_LOGIN_MESSAGES_BADGE);
}
