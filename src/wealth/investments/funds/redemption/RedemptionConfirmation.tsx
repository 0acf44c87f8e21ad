/*
 * Shows a checked redemption with its tax, destination and dates, and has the customer sign it.
 * The figures come from the draft through `redemptionOf` and `taxFactsOf`, so they follow the
 * bank's request and not what was typed.
 */
import { withSlashes } from '@/core/date';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf } from '@/journeys/movement/movement';
import { Details, fact } from '@/journeys/pages/Details';
import { backTo } from '../../plan/exits';
import { writeSettlement } from '../../shared/products';
import { signRequest } from '../signRequest';
import { fundRedemptionFlow, redemptionOf, taxFactsOf } from './flow';

export default function RedemptionConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(fundRedemptionFlow, props);
  const { fund, request } = draft;
  const movement = redemptionOf(draft);

  // Without a request in the draft nothing is signed. `signRequest` gives undefined unless the
  // order is done, and the customer then stays on this screen.
  async function redeem() {
    // The money may only reach the account days later.
    const done = request && (await signRequest(movement, request, () => void backTo(props.navigation, ['Fund'])));
    // The executed request replaces the checked one, so `FundRedeemed` works out its amount and
    // tax from the final values.
    if (done) finish('FundRedeemed', { request: done });
  }

  return (
    <ScreenContainer header="Confirmar resgate" footer={<Button label={actionOf(movement)} onPress={redeem} />}>
      <AmountHead {...headOf(movement)} />
      <Details
        details={[
          ...taxFactsOf(draft),
          { label: 'Destino', value: `Conta ${KovUser.conta}` },
          { label: 'Prazo de resgate', value: writeSettlement(fund.quantidadeDiaPrazoFinanceiroResgate) },
          ...fact('Na conta em', withSlashes(request?.dataCredito)),
        ]}
      />
    </ScreenContainer>
  );
}
