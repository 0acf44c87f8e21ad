/*
 * Form for an extra amount, used by both simulation screens of this folder. The amount lives here
 * in state and feeds the projection below the field; the caller gets it through `onSubmit` only
 * when the form is submitted.
 */
import { useState } from 'react';
import { type Cents, Money, writeMoney } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { amountProblem } from '../../investments/order/amount';
import type { Registration } from '../shared/plan';
import { ServerTexts } from '../shared/ServerTexts';
import { Projected } from './Projected';

interface Props {
  question: string;
  registration: Registration;
  initial?: Cents;
  onSubmit(amount: Cents): void;
}

/** Asks for an additional amount, and shows the expected result. */
export function ExtraAmount({ question, registration, initial = 0, onSubmit }: Props) {
  // `initial` also goes to the field, so that state and field start equal. A later change of
  // `initial` doesn't reach this state, because useState reads it on the first render only.
  const [amount, setAmount] = useState<Cents>(initial);
  // Both the hint and the check use this value, so the minimum that is shown is the one that is
  // enforced.
  const least = Money.cents(registration.valorMinimoAporte);
  return (
    <ScreenForm onSubmit={() => onSubmit(amount)}>
      <Title size="large">{question}</Title>
      <AmountField
        name="amount"
        accessibilityLabel="Valor do aporte"
        initialValue={initial}
        hint={`A partir de ${writeMoney(least)}`}
        check={(cents) => amountProblem(cents, { least })}
        onChange={setAmount}
      />
      <Projected registration={registration} amount={amount} />
      <ServerTexts group="aporte" names={['txtContribuicoesAporte', 'txtSimulacaoAporte']} />
    </ScreenForm>
  );
}
