import type { AccountRecord } from '@/core/accounts';
import type { ScreenProps } from '@/core/navigation';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Icon } from '@/design-system/components/icon/Icon';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { CheckoutPage } from '../../shared/CheckoutPage';
import {
  type Chosen,
  canReceive,
  companyAccountsOf,
  getAccountAccessibilityText,
  isCompany,
  keyOf,
  writeNumbers,
} from './accounts';

export default function PayOrReceiveSelectAccount({
  navigation,
  route: { params },
}: ScreenProps<Chosen & { availableAccounts: AccountRecord[] }>) {
  const offered = params.availableAccounts.filter(canReceive);

  function choose(selectedAccount: AccountRecord) {
    if (!isCompany(selectedAccount))
      return navigation.navigate('PayOrReceiveReceiving', { selectedAccount, selectedPjAccount: undefined, logged: false });
    navigation.push('PayOrReceiveSelectAccountPJ', {
      selectedAccount,
      selectedPjAccount: params.selectedPjAccount,
      contas: companyAccountsOf(selectedAccount),
    });
  }

  return (
    <CheckoutPage title="Conta que vai receber">
      <CardRows
        empty={{
          iconName: 'bank-2',
          title: 'Nenhuma conta para escolher',
          text: 'Entre na conta corrente que vai receber e crie a solicitação por ela.',
        }}
      >
        {offered.map((account) => {
          const selected = account.idAccount === params.selectedAccount?.idAccount;
          return (
            <ContainerLine
              key={account.idAccount}
              accessibilityLabel={getAccountAccessibilityText(account)}
              accessibilityHint={selected ? 'Conta escolhida' : undefined}
              onPress={() => choose(account)}
            >
              <Avatar
                isOwn
                source={account.image ? { base64: account.image } : undefined}
                label={account.nickname}
                description={keyOf(account) ? `Chave ${keyOf(account)}` : writeNumbers(account.accountPF)}
                rightView={selected && <Icon name="check" />}
                style={{ flex: 1 }}
              />
            </ContainerLine>
          );
        })}
      </CardRows>
    </CheckoutPage>
  );
}
