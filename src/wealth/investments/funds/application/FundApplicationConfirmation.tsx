/*
 * Shows the checked fund order for confirmation, then either signs it or sends the customer to pay
 * from another institution. Everything shown and sent comes from draft.checked, so an earlier step
 * must have filled it.
 */
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { fact } from '@/journeys/pages/Details';
import { InvestConfirmation } from '../../order/InvestConfirmation';
import { afterInvesting, assetOf, type Framing } from '../../order/suitability';
import { riskName, writeSettlement } from '../../shared/products';
import { signRequest } from '../signRequest';
import { applicationFlow, applicationOf, payElsewhere } from './flow';

export default function FundApplicationConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(applicationFlow, props);
  if (!draft.checked) return null;
  const { fund, amount, request, external } = draft.checked;
  const movement = applicationOf(draft.checked);

  async function confirm(framing: Framing) {
    // Payment from outside ends here: no request is signed, and neither afterInvesting nor finish
    // is called from this screen.
    if (external) return payElsewhere(fund, external, framing, props.navigation);
    const done = request && (await signRequest(movement, request));
    // Without a request or a signed result the customer stays on this screen, and the steps that
    // follow a completed order don't run.
    if (!done) return;
    afterInvesting(framing);
    finish('FundApplied', { done });
  }

  return (
    <InvestConfirmation
      navigation={props.navigation}
      movement={movement}
      assets={[{ asset: assetOf(fund, Money.reais(amount)), name: fund.nomeReduzidoFundo }]}
      details={[
        { label: 'Origem', value: external ? 'Outra instituição' : `Conta ${KovUser.conta}` },
        ...fact('Risco', riskName(fund.codigoTipoRiscoFundo)),
        { label: 'Prazo de resgate', value: writeSettlement(fund.quantidadeDiaPrazoFinanceiroResgate) },
      ]}
      label={external && 'Ir para o pagamento'}
      onConfirm={confirm}
    />
  );
}
