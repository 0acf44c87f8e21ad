/*
 * Settles whose messages to show, and whether they may be shown, before AccountMessages is
 * mounted. Without a clear account it hands over to the account selector, which opens this screen
 * again with the chosen account as a parameter.
 */
import { useEffect } from 'react';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { ScreenProps } from '@/core/navigation';
import type { CategoriesMode } from '@/core/storage';
import { KovUser } from '@/core/user';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Message } from '@/journeys/pages/Message';
import { showsPreview } from '../settings/preview';
import { AccountName } from './AccountCell';
import { AccountMessages } from './AccountMessages';

type Props = ScreenProps<{
  account?: AccountRecord;
  categoryPresentationMode?: CategoriesMode;
  // Part of the agreed parameters. They change nothing here.
  singleAccountMode?: boolean;
  presentModal?: boolean;
}>;

/**
 * With the preview off, an account's messages are readable only while that same account is logged
 * in; a login to another account isn't enough.
 */
const mayRead = (account: AccountRecord) => showsPreview(account) || account.idAccount === KovUser.account?.idAccount;

/** The messages of one account. It can also be opened without a login. */
export default function MessageCenter({ navigation, route: { params } }: Props) {
  const stored = accounts.getAllAccounts();
  // The parameter wins over the logged-in account, and that one over a single stored account. With
  // two stored accounts, no login and no parameter, account stays undefined.
  const account = params?.account ?? KovUser.account ?? (stored.length === 1 ? stored[0] : undefined);
  useEffect(() => {
    // With navigate instead of replace, going back from the selector would lead to this empty
    // screen.
    if (!account) navigation.replace('MessageCenterAccountSelector', { accountList: accounts.getAllAccounts() });
  }, [account, navigation]);

  return (
    <ListScreen header="Notificações">
      {account &&
        (mayRead(account) ? (
          <AccountMessages
            account={account}
            navigation={navigation}
            startMode={params?.categoryPresentationMode}
            header={<AccountName account={account} />}
          />
        ) : (
          <Message
            iconName="ui-lock"
            title="Entre na conta para ver"
            text="A pré-visualização das notificações está desligada."
            action={{ label: 'Voltar' }}
          />
        ))}
    </ListScreen>
  );
}
