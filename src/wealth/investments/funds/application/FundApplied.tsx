/*
 * Shows the result of a fund application from the flow's draft. The amount in `done` comes first,
 * and the checked one steps in when that amount comes out as zero.
 */
import { Money } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { OrderResult } from '../OrderResult';
import { applicationFlow, applicationOf } from './flow';

export default function FundApplied(props: FlowProps) {
  const { checked, done } = useFlow(applicationFlow, props).draft;
  return (
    <OrderResult
      navigation={props.navigation}
      title="Investimento feito"
      movement={checked && done && applicationOf({ ...checked, amount: Money.cents(done.valor) || checked.amount })}
      done={done}
    />
  );
}
