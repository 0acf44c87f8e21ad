import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { useAllMessages } from '../inbox/MessagesDataSource';
import { AccountCell } from './AccountCell';

interface Props {
  navigation: Navigation;
  route: { params?: { accountList?: AccountRecord[]; backAction?(account: AccountRecord): void } };
}

/** Whose messages the customer wants to see. */
export default function MessageCenterAccountSelector({ navigation, route: { params } }: Props) {
  const query = useAllMessages();
  function show(account: AccountRecord) {
    params?.backAction?.(account);
    navigation.navigate('MessageCenter', { account });
  }
  return (
    <ScreenContainer header={<NavbarHeader title="Notificações" />}>
      <Loaded query={query}>
        {(messages) =>
          (params?.accountList ?? accounts.getAllAccounts()).map((account) => (
            <AccountCell key={account.idAccount} account={account} messages={messages} onPress={() => show(account)} />
          ))
        }
      </Loaded>
    </ScreenContainer>
  );
}
