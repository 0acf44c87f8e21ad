/*
 * Shows the redemption as the bank has checked it and has the customer sign it. The order and the
 * change expected in the goal's total both come from the checked redemptions, not from the typed
 * amounts. After signing, the flow finishes with the result scene.
 */
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { totalChange } from '@/journeys/order/totalChange';
import { Details } from '@/journeys/pages/Details';
import { findTotal } from '../../plan/contracts/search';
import { backTo } from '../../plan/exits';
import { keyOf } from '../goal';
import { redeemFromGoal } from '../operations';
import { redeemedIn, redemptionFlow, redemptionOf, taxFactsOf } from './flow';
import { RedemptionRows } from './RedemptionRows';

export default function RedeemInvestmentStepTwoScene(props: FlowProps) {
  const { draft, finish } = useFlow(redemptionFlow, props);
  const { goal, redemptions = [] } = draft;
  const movement = redemptionOf(draft);

  async function redeem() {
    // The order takes just code and amount, so name, date and tax from the check are left out.
    const listaAtivo = redemptions.map(({ codigoAtivoFinanceiro, valorResgate }) => ({ codigoAtivoFinanceiro, valorResgate }));
    // The change is negative because the goal loses money: for R$ 150,00 the total is expected to
    // move by -15_000 cents.
    const done = await sign({
      title: movement,
      // The money may only reach the account days later, but the goal shows at once that it has less.
      leave: () => void backTo(props.navigation, ['GoalDetailScene']),
      send: (password) => redeemFromGoal({ ...keyOf(goal), listaAtivo }, password),
      ...totalChange(() => findTotal(goal.codigoContratoAssessoriaInvestimento), -redeemedIn(draft), {
        listaAtivoResgate: redemptions,
      }),
    });
    // The answer to a redemption may be empty. The checked redemptions then stand in, so the
    // result still has its rows.
    if (done) finish('RedeemInvestmentResultScene', { redemptions: done.answer.listaAtivoResgate ?? redemptions });
  }

  return (
    <ScreenContainer header="Confirmar resgate" footer={<Button label={actionOf(movement)} onPress={redeem} />}>
      <AmountHead {...headOf(movement)} />
      <Details details={taxFactsOf(draft)} />
      <RedemptionRows redemptions={redemptions} />
    </ScreenContainer>
  );
}
