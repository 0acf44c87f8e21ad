/*
 * Shows the balance total for the banks chosen in the frame, and below it the accounts it consists
 * of. Pressing an account at another bank completes it with data from the linked accounts, stores
 * it as the selection and opens its statement.
 */
import { answerAtHand } from '@/core/query';
import { inReais } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { run } from '@/journeys/task/run';
import { type Bank, KOV_ID } from '../banks/institutions';
import { FinanceScreen } from '../frame/FinanceScreen';
import type { FinanceProps } from '../shared/leave';
import { useBalances } from '../statement/useBalances';
import { UpdateButton } from '../synchronization/UpdateButton';
import { AccountList } from './AccountList';
import { type BankAccount, readAccountBalance, SelectedBankAccount, withConsent } from './account';
import { fetchLinkedAccounts } from './operations';
import { getFormatedBalanceDate } from './texts';

/** The accounts whose sum is the statement's balance. */
export default function BalancesDetails(screen: FinanceProps) {
  return (
    <FinanceScreen {...screen} title="Saldo das contas" view="EXTRATO_MULTIBANCO" footer={<UpdateButton />}>
      {({ banks }) => <Balances {...screen} banks={banks} />}
    </FinanceScreen>
  );
}

function Balances({ banks, navigation }: FinanceProps & { banks: Bank[] }) {
  async function choose(account: BankAccount) {
    const linked = await run(() => answerAtHand(fetchLinkedAccounts));
    // Without the linked accounts, the code and consent can't be added, so the earlier selection
    // and this screen stay as they are.
    if (!linked) return;
    // The match is by brand, branch and number. If there is none, `holder` and `shareNumber` are
    // undefined and the statement opens without them.
    SelectedBankAccount.setState({ account: withConsent(account, linked.listaConta) });
    navigation.navigate('AccountStatementTV');
  }

  // The total comes from the server and isn't added up from the list. Own accounts can't be
  // pressed, because `choose` looks for the account among the linked ones only.
  return (
    <TabPage>
      <Loaded shape="amount" query={useBalances(banks)}>
        {({ listaContaOpenbanking = [], valorSaldoTotalOpenbanking, timestampAtualizacaoSaldoOpenbanking }) => (
          <>
            <AmountHead
              amount={inReais(valorSaldoTotalOpenbanking)}
              text={getFormatedBalanceDate(timestampAtualizacaoSaldoOpenbanking)}
            />
            <AccountList
              accounts={listaContaOpenbanking.map(readAccountBalance)}
              opens={({ bank }) => bank.brand !== KOV_ID}
              onPress={(account) => void choose(account)}
            />
          </>
        )}
      </Loaded>
    </TabPage>
  );
}
