import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { keyOf } from '../goal';
import { redeemFromGoal } from '../operations';
import { movementOf, redemptionFlow, taxFactsOf } from './flow';
import { RedemptionRows } from './RedemptionRows';

export default function RedeemInvestmentStepTwoScene(props: FlowProps) {
  const { draft, finish } = useFlow(redemptionFlow, props);
  const { goal, redemptions = [] } = draft;
  const movement = movementOf(draft);

  async function redeem() {
    const listaAtivo = redemptions.map(({ codigoAtivoFinanceiro, valorResgate }) => ({ codigoAtivoFinanceiro, valorResgate }));
    const wanted = { ...keyOf(goal), listaAtivo };
    const done = await sign({
      title: movement,
      id: () => `goal redemption ${JSON.stringify(wanted)}`,
      send: (password) => redeemFromGoal(wanted, password),
    });
    if (done) finish('RedeemInvestmentResultScene', { redemptions: done.answer.listaAtivoResgate ?? redemptions });
  }

  return (
    <ScreenContainer
      header={<NavbarHeader title="Confirmar resgate" />}
      footer={<Button label={actionOf(movement)} onPress={redeem} />}
    >
      <AmountHead {...headOf(movement)} />
      <Details details={taxFactsOf(draft)} />
      <RedemptionRows redemptions={redemptions} />
    </ScreenContainer>
  );
}
