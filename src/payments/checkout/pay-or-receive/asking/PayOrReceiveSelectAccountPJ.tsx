import type { AccountRecord, CompanyAccount } from '@/core/accounts';
import { readCompanyAccounts } from '@/core/accounts/numbers';
import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { CheckoutPage } from '../../shared/CheckoutPage';
import { receiverOf, writeNumbers } from './accounts';

type Props = ScreenProps<{ selectedAccount: AccountRecord; selectedPjAccount?: CompanyAccount; contas: CompanyAccount[] }>;

export default function PayOrReceiveSelectAccountPJ({ navigation, route: { params } }: Props) {
  const { selectedAccount, contas } = params;
  const current = receiverOf(params)?.numbers;
  return (
    <CheckoutPage title="Conta da empresa">
      <CardRows title={selectedAccount.accountPJ.enterpriseName ?? selectedAccount.nickname}>
        {readCompanyAccounts(contas).map((numbers, place) => {
          const selected = numbers.idAccountPF === current?.idAccountPF;
          return (
            <NavigationLine
              key={numbers.idAccountPF}
              label={writeNumbers(numbers)}
              prefixIconProps={{ name: selected ? 'check' : 'bank-2' }}
              accessibilityHint={selected ? 'Conta escolhida' : undefined}
              onPress={() =>
                navigation.navigate('PayOrReceiveReceiving', { selectedAccount, selectedPjAccount: contas[place], logged: false })
              }
            />
          );
        })}
      </CardRows>
    </CheckoutPage>
  );
}
