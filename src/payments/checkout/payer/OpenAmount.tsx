import { useAnswer } from '@/core/query';
import { type Cents, inReais, Money } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { getPaymentMaxValue } from './operations';

/** The field for the amount, if the payer can choose it. */
export function OpenAmount({ receiver, onChange }: { receiver: string; onChange(): void }) {
  // If the limit can't be loaded, the bank refuses amounts above it later.
  const { data } = useAnswer(getPaymentMaxValue);
  const most = data?.valorMaximo;
  function check(cents: Cents) {
    if (cents <= 0) return 'Digite o valor que você quer pagar';
    return most && cents > Money.cents(most) ? `O valor máximo é ${inReais(most)}` : undefined;
  }
  return (
    <>
      <Title size="small">{`Quanto você quer pagar para ${receiver}?`}</Title>
      <AmountField name="amount" accessibilityLabel="Valor do pagamento" check={check} onChange={onChange} />
    </>
  );
}
