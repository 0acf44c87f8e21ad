/*
 * Asks for the amount and refuses one that the terms or the employee's salary margin don't allow.
 * The margin is loaded here and stored in the draft together with the amount, because the
 * instalment options depend on both. Amounts are compared in cents.
 */
import { useAnswer } from '@/core/query';
import { type Cents, Money, writeMoney } from '@/core/text';
import { AmountField } from '@/journeys/amounts/AmountField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { ownRegistration } from '../../employee-access/employee';
import { assistanceFlow } from '../flow';
import { findMargin } from '../operations';
import { leastAmount, parcelsFor } from './parcels';
import { RequestStep } from './RequestStep';

const loadMargin = async () => findMargin({ matricula: await ownRegistration() });

export default function SetRequestValue(props: FlowProps) {
  const { draft, next } = useFlow(assistanceFlow, props);
  const query = useAnswer(loadMargin);
  // Without terms both limits are 0, so no amount passes the check.
  const most = Money.cents(draft.terms?.valorMaximo ?? 0);
  const least = draft.terms ? leastAmount(draft.terms) : 0;
  const margin = Money.cents(query.data?.valorMargemConsignavel);

  // The order decides which message appears. With limits of 5000 and 200000 cents, 0 asks for an
  // amount, 4000 names the minimum and 250000 the maximum. Only an amount within the limits is
  // tried against the instalments.
  function check(value: Cents) {
    if (value <= 0) return 'Digite de quanto você precisa.';
    if (value < least) return `Você pode pedir a partir de ${writeMoney(least)}.`;
    if (value > most) return `Você pode pedir até ${writeMoney(most)}.`;
    // The draft doesn't have the typed amount or the loaded margin yet, so both are laid over a
    // copy.
    if (parcelsFor({ ...draft, value, margin }).length === 0) return 'Nenhum parcelamento deste valor cabe no seu salário.';
  }
  // The button waits for the margin query, so that nobody continues with a margin that is still on
  // its way.
  return (
    <RequestStep
      navigation={props.navigation}
      draft={draft}
      title="De quanto você precisa?"
      disabled={query.isLoading}
      onNext={(_, { value }) => void next({ value, margin })}
    >
      <AmountField
        name="value"
        accessibilityLabel="Valor do adiantamento"
        initialValue={draft.value}
        hint={`Até ${writeMoney(most)}`}
        check={check}
      />
      <Loaded query={query} isPart>
        {() => <Details details={fact('Margem consignável', margin !== undefined && `${writeMoney(margin)} por mês`)} />}
      </Loaded>
    </RequestStep>
  );
}
