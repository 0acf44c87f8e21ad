import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { OrderResult } from '../OrderResult';
import { applicationFlow } from './flow';

export default function FundApplied(props: FlowProps) {
  const { checked, done } = useFlow(applicationFlow, props).draft;
  return (
    <OrderResult
      navigation={props.navigation}
      title="Investimento feito"
      fundName={checked?.fund.nomeReduzidoFundo}
      done={done}
    />
  );
}
