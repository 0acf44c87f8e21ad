/*
 * Asks how much of the account's limit the new cardholder may use and puts it into the draft of
 * `additionalFlow` as `limit`, in cents. `checkLimit` compares it with the account's own limit.
 */
import { Money, writeMoney } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { FormPage } from '../pages/FormPage';
import { useCard } from '../store';
import { additionalFlow, checkLimit } from './flow';

export default function AdditionalCardLimit(props: FlowProps) {
  const { draft, next } = useFlow(additionalFlow, props);
  // Undefined while the card or its limit isn't known. The hint then names no amount, and
  // `checkLimit` refuses just zero or less.
  const ofAccount = Money.cents(useCard(draft)?.valorLimiteCartao);
  return (
    <FormPage title="Cartão adicional" onSubmit={(_, { limit }) => next({ limit })}>
      <Title>{`Quanto ${draft.user?.nome.split(' ')[0]} pode usar?`}</Title>
      <AmountField
        name="limit"
        accessibilityLabel="Limite do adicional"
        autoFocus
        initialValue={draft.limit}
        hint={`Sai do seu limite${ofAccount === undefined ? '' : ` de ${writeMoney(ofAccount)}`}`}
        check={(limit) => checkLimit(limit, ofAccount)}
      />
    </FormPage>
  );
}
