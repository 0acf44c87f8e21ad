/*
 * Shows what the loan slip will change before the slip itself appears. The figures are worked out
 * from the flow's draft, turned into slip params once, and used both on this page and on the next,
 * so the two agree.
 */
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { CreditPage } from '../../shared/CreditPage';
import { amountLabel, effectFigures, isLinear } from '../draft';
import { repaymentFlow } from '../flow';
import { endOnSlip, slipParamsOf } from './slip';

export default function LoanSlipSummary(props: FlowProps) {
  const { draft } = useFlow(repaymentFlow, props);
  // An earlier step must have put the slip in the draft; the params below can't be built without
  // it.
  if (!draft.slip) throw new TypeError('The summary comes after the slip');
  const details = effectFigures(draft);
  // Linear drafts carry no count; otherwise three parcels give '3'.
  const numberInstallment = isLinear(draft) ? undefined : String(draft.parcels.length);
  const params = slipParamsOf(draft.slip, draft.codeLine, { details, numberInstallment });

  function proceed() {
    KovReinforcementAnimation.show();
    KovReinforcementAnimation.hide(true);
    // The params go along with the reset, because the steps before the slip leave the stack.
    endOnSlip(params, props.navigation);
  }

  return (
    <CreditPage
      heading="Pagar empréstimo"
      title="Resumo do boleto"
      text="O empréstimo muda assim que o boleto for pago."
      footer={<Button label="Ver boleto" onPress={proceed} />}
    >
      <Details
        details={[
          ...fact('Data de vencimento', params.dueDate),
          ...fact(amountLabel(draft), params.installmentValue),
          ...details,
        ]}
      />
    </CreditPage>
  );
}
