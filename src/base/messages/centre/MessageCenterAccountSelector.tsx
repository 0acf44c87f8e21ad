/*
 * Lists accounts with the state of their messages and opens MessageCenter for the chosen one. One
 * query serves the whole list: the cells get the same messages and pick out their own.
 */
import { AccountManagerPersistenceAS, type AccountRecord } from '@/core/accounts';
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { useAllMessages } from '../inbox/MessagesDataSource';
import { AccountCell } from './AccountCell';

type Props = ScreenProps<{
  accountList?: AccountRecord[];
  backAction?(account: AccountRecord): void;
  // Part of the agreed parameters. They change nothing here.
  account?: AccountRecord;
  presentModal?: boolean;
}>;

/** Lets the customer choose an account to see its messages. */
export default function MessageCenterAccountSelector({ navigation, route: { params } }: Props) {
  const query = useAllMessages();
  // Only a missing list falls back to the stored accounts. An empty one, as MessageCenter passes
  // it when no account is stored, stays empty and leads to the empty text.
  const accountList = params?.accountList ?? AccountManagerPersistenceAS.getAllAccounts();
  function show(account: AccountRecord) {
    // The caller hears of the choice before the navigation, which follows with or without a
    // callback.
    params?.backAction?.(account);
    navigation.navigate('MessageCenter', { account });
  }
  return (
    <ScreenContainer header="Notificações">
      <Loaded
        query={query}
        listIn={() => accountList}
        empty={{
          iconName: 'ui-notification',
          title: 'Sem notificações',
          text: 'Entre em uma conta para receber as mensagens dela.',
        }}
      >
        {(messages, accounts) =>
          accounts.map((account) => (
            <AccountCell key={account.idAccount} account={account} messages={messages} onPress={() => show(account)} />
          ))
        }
      </Loaded>
    </ScreenContainer>
  );
}
