/*
 * Shows the entries of the account in `SelectedBankAccount`, or of the first own account while
 * nothing is selected. The frame supplies the period and all banks, and `entriesOf` turns the
 * account into the banks and the filter for the entry list. The line above the entries leads to
 * the list of accounts, which writes the next choice into the same store.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { FinanceEntryList } from '../entries/FinanceEntryList';
import { FinanceScreen, type Scope } from '../frame/FinanceScreen';
import type { FinanceProps } from '../shared/leave';
import { balanceText } from './AccountList';
import { type BankAccount, entriesOf, SelectedBankAccount } from './account';
import { accountText } from './texts';
import { useOwnAccounts } from './useAccounts';

type Props = FinanceProps<{ isFromCentral?: boolean }>;

/**
 * The statement of one account, at this or another bank. Until the customer chooses one, it is the first account at this bank.
 */
export default function AccountStatementTV(screen: Props) {
  const { account } = SelectedBankAccount();
  // Own accounts are only requested while there is no selection to show. A selected account then
  // takes the place of their data, and an empty list leads to the message.
  const own = useOwnAccounts(!account);
  return (
    <FinanceScreen
      {...screen}
      title="Extrato da conta"
      view="EXTRATO_MULTIBANCO"
      periods={{ hasRange: true, endsToday: true }}
      hides={{ banks: true }}
    >
      {({ period, allBanks }) => (
        <Loaded query={{ ...own, data: account ? [account] : own.data }}>
          {([shown]) =>
            shown ? (
              <Statement {...screen} account={shown} period={period} allBanks={allBanks} />
            ) : (
              <Message title="Nenhuma conta por aqui" />
            )
          }
        </Loaded>
      )}
    </FinanceScreen>
  );
}

function Statement({
  account,
  period,
  allBanks,
  navigation,
  route,
}: Props & Pick<Scope, 'period' | 'allBanks'> & { account: BankAccount }) {
  // If the list of accounts opened this screen, it is still below, so going back is enough.
  // Otherwise it is opened with `isFromStatement`, and returns here after the choice instead of
  // opening a second statement.
  const chooseAnother = () =>
    route.params.isFromCentral ? navigation.goBack() : navigation.navigate('BalancesCentral', { isFromStatement: true });
  return (
    <FinanceEntryList
      period={period}
      {...entriesOf(account, allBanks)}
      navigation={navigation}
      header={
        <CardRows>
          <NavigationLine
            label={account.bank.name}
            description={accountText(account).text}
            value={typeof account.balance === 'number' ? balanceText(account) : undefined}
            accessibilityHint="Trocar de conta"
            onPress={chooseAnother}
          />
        </CardRows>
      }
    />
  );
}
