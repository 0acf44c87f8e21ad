import { convertRawNotification } from '@/base/messages/inbox/InboxMessage';
import { getMessagesByAccount } from '@/base/messages/inbox/owner';
import { allAccounts } from '@/core/accounts';
import type { SentMessage } from '../bank/messages';

/** Here the bank sends everybody's messages. A real phone only gets those for the accounts that are on it. */
export function isForThisPhone(messages: SentMessage[]): boolean {
  const readable = messages.flatMap((message) => convertRawNotification(message) ?? []);
  return allAccounts().some((account) => getMessagesByAccount(account, readable).length > 0);
}
