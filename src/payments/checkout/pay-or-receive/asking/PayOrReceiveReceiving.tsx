import { useEffect, useState } from 'react';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { type Cents, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CardRows } from '@/journeys/pages/CardRows';
import { CheckoutPage } from '../../shared/CheckoutPage';
import { NameField } from '../requests/NameField';
import { type Chosen, receiverOf, writeNumbers } from './accounts';
import { createRequest } from './create';
import { fetchToken } from './token';
import { useBilletIndicator } from './useBilletIndicator';

const CHOOSE_ACCOUNT = 'Escolha a conta que vai receber';

export default function PayOrReceiveReceiving({ navigation, route: { params } }: ScreenProps<Chosen>) {
  const { account, numbers } = receiverOf(params) ?? {};
  const [description, setDescription] = useState('');
  const [billetIndicator, setBilletIndicator] = useBilletIndicator(numbers);
  const [requireAccount, setRequireAccount] = useState(false);

  // Loads a token, so that the next request works without a login. If this fails, submitting the form tries again.
  useEffect(() => {
    if (KovUser.isUserLoggedIn()) fetchToken(receiverOf()?.numbers).catch(() => {});
  }, []);

  async function confirm(cents: Cents) {
    if (!account || !numbers) return setRequireAccount(true);
    const form = { valor: Money.reais(cents), descricao: description.trim(), indicadorBoleto: billetIndicator };
    const created = await createRequest(form, { account, numbers }, navigation);
    if (!created) return;
    const { paymentRequest, receiver } = created;
    const selectedClient = { ...receiver.account, mciPJ: receiver.account.accountPJ?.mciPJ };
    const stay = navigation.getState().routes.filter(({ name }) => !/^PayOrReceive(Receiving|SelectAccount)/.test(name));
    KovNavigation.reset(
      stay.length,
      [...stay, routeTo('PayOrReceiveRequestDetail', { paymentRequest, selectedClient })],
      navigation,
    );
  }

  // Persons who are logged in can only receive money in their current account.
  const mayChange = !KovUser.isUserLoggedIn() || KovUser.isPJ() || Boolean(params?.selectedAccount);
  const changeAccount = () =>
    navigation.push('PayOrReceiveSelectAccount', {
      selectedAccount: account,
      selectedPjAccount: params?.selectedPjAccount,
      availableAccounts: accounts.getAllAccounts(),
    });

  return (
    <CheckoutPage title="Nova solicitação" next={{ label: 'Criar solicitação' }}>
      <ScreenForm onSubmit={(_, { valor }) => void confirm(valor)}>
        <Title>Quanto você quer receber?</Title>
        <AmountField name="valor" accessibilityLabel="Valor" hint="Sem valor, quem paga escolhe quanto." />
        <NameField value={description} onChangeText={setDescription} />
        <CardRows title="Receber em">
          <NavigationLine
            label={account?.nickname ?? 'Conta'}
            description={numbers ? writeNumbers(numbers) : CHOOSE_ACCOUNT}
            errorMessage={requireAccount && !numbers ? CHOOSE_ACCOUNT : undefined}
            prefixIconProps={{ name: 'bank-2' }}
            accessibilityHint={mayChange ? 'Trocar de conta' : undefined}
            onPress={mayChange ? changeAccount : undefined}
          />
          <Switch name="boleto" label="Aceitar boleto" value={billetIndicator} onValueChange={setBilletIndicator} />
        </CardRows>
      </ScreenForm>
    </CheckoutPage>
  );
}
