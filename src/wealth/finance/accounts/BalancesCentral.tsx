/*
 * Loads own and linked accounts separately and shows each list as soon as it is there, both
 * filtered by the same search text. A choice goes into the `SelectedBankAccount` store, from which
 * the statement reads it, so navigation itself carries no account. The route's flags decide
 * whether leaving or choosing returns to a screen below or opens the statement.
 */
import { useState } from 'react';
import { NavigationTypes, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { SearchField } from '@/design-system/components/field/SearchField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { type Entry, EntryList } from '@/journeys/entries';
import { useBack } from '@/journeys/flow/useBack';
import { NothingFound } from '@/journeys/lists/NothingFound';
import { Loaded } from '@/journeys/pages/Loaded';
import { FooterWithLink } from '@/journeys/terms/FooterWithLink';
import { KOV_ID } from '../banks/institutions';
import { bringMoney, linkBank } from '../banks/ways';
import { type FinanceProps, leave } from '../shared/leave';
import { financeClick } from '../shared/tracking';
import { AccountList } from './AccountList';
import { type BankAccount, matching, SelectedBankAccount } from './account';
import { useLinkedAccounts, useOwnAccounts } from './useAccounts';

const PORTAL = { type: NavigationTypes.BROWSER, target: 'https://www.kovara.com.br/open-finance' };

const moves: Entry[] = [
  {
    id: 'transfer',
    label: 'Transferir entre contas',
    iconName: 'data-transfer',
    target: { ...screenRecord('TransferCentralScreen'), checkAuthorization: true },
  },
  {
    id: 'bring',
    label: 'Trazer dinheiro de outros bancos',
    iconName: 'banking-money-receive',
    target: bringMoney,
  },
];

const DIVERGENT = 'O saldo em conta do extrato de outros bancos pode estar divergente do apresentado nesta tela.';

/**
 * Lists all accounts, so that the customer can choose one to see its statement. With `isFromStatement`, the statement is already
 * open below. If another area opened this screen, going back leads to the finance manager.
 */
export default function BalancesCentral({ navigation, route }: FinanceProps<{ isFromStatement?: boolean }>) {
  const { isFromStatement, goBack } = route.params;
  const own = useOwnAccounts();
  const linked = useLinkedAccounts();
  // Without a connection both requests fail in the same way, so show only one error.
  const hasNothing = [own, linked].every(({ data, error }) => !data && error);
  // The first list gets this as its `refetch`. When both requests have failed, the second list
  // isn't shown, so retrying the first must load both.
  const reload = () => Promise.all([own.refetch(), linked.refetch()]);
  const [text, setText] = useState('');
  const found = (accounts: BankAccount[] = []) => matching(accounts, text);
  useBack(() => {
    financeClick('CENTRAL_SALDOS||VOLTAR');
    // Without either flag, the statement takes this screen's place, so going back from there
    // doesn't lead here again. It isn't given `isFromCentral`, because this screen is then no
    // longer below it.
    if (isFromStatement || goBack) leave(navigation);
    else navigation.replace('AccountStatementTV');
  });

  // The store is set before navigating. A statement that is already open below gets no new
  // parameters from `goBack` and learns of the choice only through the store.
  function choose(account: BankAccount) {
    SelectedBankAccount.setState({ account });
    // Only accounts at other banks are tracked. A name such as "Banco Azul" ends up as
    // "SELECIONAR_CONTA_BANCO_AZUL".
    if (account.bank.brand !== KOV_ID)
      financeClick(`CENTRAL_SALDOS||SELECIONAR_CONTA_${account.bank.name.toUpperCase().replace(/\s+/g, '_')}`);
    if (isFromStatement) navigation.goBack();
    else navigation.navigate('AccountStatementTV', { isFromCentral: true });
  }

  // Whether nothing was found is judged over both lists together, and only once the own accounts
  // are there. Linked accounts that haven't arrived count as none, so the notice can appear and
  // then go away when they do. A term made of spaces alone doesn't bring it up.
  return (
    <ScreenContainer header="Suas contas" footer={<Button label="ADICIONAR BANCO" onPress={() => linkBank(navigation)} />}>
      <SearchField placeholder="Banco, agência ou conta" value={text} onChangeText={setText} />
      <Loaded query={{ ...own, refetch: reload }} what="suas contas">
        {(accounts) => <AccountList accounts={found(accounts)} onPress={choose} />}
      </Loaded>
      {!hasNothing && (
        <Loaded
          query={linked}
          what="suas outras contas"
          empty={{ iconName: 'synchronize', title: 'Seus bancos em um único lugar', text: 'Traga seus dados para o Kov' }}
        >
          {(accounts) => <AccountList accounts={found(accounts)} onPress={choose} />}
        </Loaded>
      )}
      {text.trim() !== '' && own.data && found([...own.data, ...(linked.data ?? [])]).length === 0 && (
        <NothingFound term={text} onClear={() => setText('')} />
      )}
      <EntryList entries={moves} navigation={navigation} />
      <FooterWithLink
        texts={[
          { text: `${DIVERGENT} Saiba mais sobre o ` },
          { type: 'link', text: 'Open Finance', onPress: () => void open(PORTAL, navigation) },
          { text: '.' },
        ]}
      />
    </ScreenContainer>
  );
}
