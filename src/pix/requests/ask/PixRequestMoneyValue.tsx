/*
 * Collects the amount and an optional reason, then creates the charge for the adult chosen before.
 * The footer's button submits the form, the check of AmountField demands more than 0 cents, and
 * send passes both values to requestMoney along with the route's Parties. The result becomes the
 * parameters of the QR code screen.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import type { Cents } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { TextField } from '@/design-system/components/field/TextField';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { actionOf } from '@/journeys/movement/movement';
import { nameOf, type Parties, requestMoney } from './request';

/** Amount and reason of the request. */
export default function PixRequestMoneyValue({ navigation, route }: ScreenProps<Parties>) {
  // In cents, so R$ 45,90 is 4590. While it is 0, the button has a plain label without an amount.
  const [amount, setAmount] = useState<Cents>(0);
  const [purpose, setPurpose] = useState('');

  async function send() {
    // The callback leads to the list of requests. Because push adds a screen, this form stays
    // underneath it.
    const created = await requestMoney(route.params, amount, purpose, () => navigation.push('PixTransactionsRequest'));
    // Undefined means that the order wasn't completed, so the form stays open. With replace, going
    // back from the result doesn't return to a filled-in form that could be sent again.
    if (created) navigation.replace('PixRequestMoneyDependentQRCode', created);
  }

  return (
    <ScreenContainer
      header="Pedir dinheiro"
      footer={<Button label={amount > 0 ? actionOf({ does: 'ask for', amount }) : 'Pedir'} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={() => void send()}>
        <Title size="large">De quanto você precisa?</Title>
        <AmountField
          name="amount"
          accessibilityLabel="Valor"
          autoFocus
          onChange={setAmount}
          check={(cents) => (cents > 0 ? undefined : 'O valor do pedido deve ser maior que R$ 0,00')}
        />
        <Card>
          <Avatar label={nameOf(route.params.responsible)} caption="Pode pagar nas próximas 24 horas" />
        </Card>
        <TextField
          label="O que você quer comprar? (opcional)"
          hint="Por exemplo: livro de inglês"
          value={purpose}
          maxLength={40}
          onChangeText={setPurpose}
        />
      </ScreenForm>
    </ScreenContainer>
  );
}
