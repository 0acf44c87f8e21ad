/*
 * Asks how much overdraft limit should move to a credit line, has the customer sign the order and
 * opens the result. The form checks the amount against the line's revolving limit before anything
 * is sent. Around the signed request the line's limit is read twice if need be, so that a transfer
 * whose answer got lost can still be recognised.
 */
import type { ScreenProps } from '@/core/navigation';
import { optional } from '@/core/query';
import { type Cents, inReais, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountField } from '@/journeys/amounts/AmountField';
import { actionOf } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { CreditPage } from '../shared/CreditPage';
import type { TransferParams } from './entry';
import { checkLimit, transferLimit } from './operations';

export default function LimitTransfer({ navigation, route }: ScreenProps<TransferParams>) {
  // Lines without a covenant are sent with 0, which means no payroll deduction.
  const { codigoLinhaCredito, numeroConvenio = 0, nomeLinhaCredito, ...limits } = route.params.creditLine;
  // In cents, like the amount from the field, so the two can be compared exactly. A missing limit
  // becomes 0 and leaves no valid amount.
  const most = Money.cents(limits.valorLimiteRotativo ?? 0);

  // Returns the message to show, or undefined if the amount is fine. Exactly the maximum is
  // allowed.
  function check(amount: Cents) {
    if (amount <= 0) return 'Digite quanto você quer transferir.';
    return amount > most ? `Você pode transferir até ${writeMoney(most)}.` : undefined;
  }
  async function transfer(amount: Cents) {
    const body = { codigoLinhaCredito, numeroConvenio, valorTransferencia: Money.reais(amount) };
    const done = await sign({
      title: `${actionOf({ does: 'transfer', amount })} de limite para ${nomeLinhaCredito}`,
      // The screen below shows the limit.
      leave: () => navigation.goBack(),
      // Must be read before sending, as lookUp needs the old limit for its comparison. If this
      // request fails, the transfer can go ahead regardless.
      prepare: async () => ({ before: await optional(checkLimit({ codigoLinhaCredito })) }),
      send: (password) => transferLimit(body, password),
      async lookUp({ before }) {
        const now = await checkLimit({ codigoLinhaCredito });
        // With 12.000,00 before and 12.600,00 now, 60,000 cents were added, which matches an order
        // of 600,00. Without an earlier limit there is nothing to compare, and the transfer stays
        // unconfirmed.
        const added = before && Money.minus(Money.cents(now.valorLimiteDisponivel), Money.cents(before.valorLimiteDisponivel));
        return added === amount ? now : undefined;
      },
    });
    // Replaces the form, so going back from the result can't lead to a second transfer. The amount
    // and the answer join the params that the result screen needs to go on.
    if (done) navigation.replace('LimitTransferResult', { ...route.params, amount, result: done.answer });
  }

  return (
    <CreditPage
      onSubmit={(_, { amount }) => void transfer(amount)}
      heading="Aumentar limite"
      title="Quanto você quer transferir?"
      text="O valor sai do limite do seu cheque especial e passa para o do empréstimo."
      footer={<Button label="Transferir limite" onPressFormBehavior="submit" />}
    >
      <AmountField
        autoFocus
        name="amount"
        accessibilityLabel="Valor a transferir"
        hint={`Até ${writeMoney(most)}`}
        check={check}
      />
      <Details
        details={[
          { label: 'Para', value: nomeLinhaCredito },
          { label: 'Limite atual', value: inReais(limits.valorLimiteDisponivel) },
        ]}
      />
    </CreditPage>
  );
}
