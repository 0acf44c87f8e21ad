/*
 * Shows an account as a pressable card with the state of its messages. The list it receives may
 * hold messages of several accounts; getMessagesByAccount picks the account's own, and both the
 * badge and the line of text come from these.
 */
import { View } from 'react-native';
import { typeOf } from '@/base/login/screen/account-types';
import type { AccountRecord } from '@/core/accounts';
import { capitalizeWithExceptions } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Caption } from '@/design-system/components/text/Caption';
import { nonReadNotifications } from '../inbox/categories';
import type { InboxMessage } from '../inbox/InboxMessage';
import { getMessagesByAccount } from '../inbox/owner';
import { UnreadBadge } from '../parts/UnreadBadge';
import { showsPreview } from '../settings/preview';

interface Props {
  account: AccountRecord;
  messages: InboxMessage[];
  onPress(): void;
}

/** An account with its number of messages and the latest one. */
export function AccountCell({ account, messages, onPress }: Props) {
  const own = getMessagesByAccount(account, messages);
  const unread = nonReadNotifications(own).length;
  // With unread messages the line shows the title of the account's first message or, if its
  // preview is off, only the hint to log in. Index 0 is valid there, since an unread message means
  // that the list isn't empty.
  const told = unread === 0 ? 'Nenhuma mensagem nova' : showsPreview(account) ? own[0].titulo : 'Entre na conta para ver';
  return (
    <Card debounceTime={500} onPress={onPress}>
      <View style={{ gap: 12 }}>
        <AccountName account={account} rightView={<UnreadBadge count={unread} />} />
        <Caption numberOfLines={1}>{told}</Caption>
      </View>
    </Card>
  );
}

/**
 * MessageCenter uses this as its header too. A missing nickname becomes an empty label.
 */
export const AccountName = ({ account, rightView }: { account: AccountRecord; rightView?: React.ReactNode }) => (
  <Avatar
    isOwn
    source={account.image ? { base64: account.image } : undefined}
    label={capitalizeWithExceptions(account.nickname ?? '')}
    caption={typeOf(account).describe(account)}
    rightView={rightView}
  />
);
