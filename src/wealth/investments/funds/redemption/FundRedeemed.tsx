/*
 * Shows the outcome of a redemption from the flow's draft, whose request is by now the one the
 * bank carried out.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { OrderResult } from '../OrderResult';
import { fundRedemptionFlow, redemptionOf, taxFactsOf } from './flow';

export default function FundRedeemed(props: FlowProps) {
  const { draft } = useFlow(fundRedemptionFlow, props);
  const { fund, request } = draft;
  // With zero settlement days the money is paid at once; otherwise the redemption is still on its
  // way.
  const title = fund.quantidadeDiaPrazoFinanceiroResgate === 0 ? 'Resgate feito' : 'Resgate solicitado';
  return (
    <OrderResult
      navigation={props.navigation}
      title={title}
      movement={redemptionOf(draft)}
      facts={taxFactsOf(draft)}
      done={request}
    />
  );
}
