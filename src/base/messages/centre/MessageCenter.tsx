import { useEffect } from 'react';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import type { CategoriesMode } from '@/core/storage';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AccountName } from './AccountCell';
import { AccountMessages } from './AccountMessages';

interface Props {
  navigation: Navigation;
  route: { params?: { account?: AccountRecord; categoryPresentationMode?: CategoriesMode } };
}

/** The messages of one account, also for who hasn't logged in. */
export default function MessageCenter({ navigation, route: { params } }: Props) {
  const stored = accounts.getAllAccounts();
  const account = params?.account ?? KovUser.account ?? (stored.length === 1 ? stored[0] : undefined);
  useEffect(() => {
    if (!account) navigation.replace('MessageCenterAccountSelector', { accountList: accounts.getAllAccounts() });
  }, [account, navigation]);

  return (
    <ScreenContainer
      header={<NavbarHeader title="Notificações" />}
      scrollable={false}
      withoutHorizontalPadding
      withoutVerticalPadding
    >
      {account && (
        <AccountMessages
          account={account}
          navigation={navigation}
          startMode={params?.categoryPresentationMode}
          header={<AccountName account={account} />}
        />
      )}
    </ScreenContainer>
  );
}
