import { writeReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { CardRows } from '@/journeys/pages/CardRows';
import { placeOrder } from '../../order/placeOrder';
import { toReais } from '../../shared/format';
import { keyOf } from '../goal';
import { redeemFromGoal } from '../operations';
import { chosenIn, movementOf, redemptionFlow, writeArrival } from './flow';

export default function RedeemInvestmentStepTwoScene(props: FlowProps) {
  const { draft, finish } = useFlow(redemptionFlow, props);
  const chosen = chosenIn(draft);
  const movement = movementOf(draft);

  async function redeem() {
    const listaAtivo = chosen.map(({ asset, cents }) => ({
      codigoAtivoFinanceiro: asset.codigoAtivoFinanceiro,
      valorResgate: toReais(cents),
    }));
    const send = (password: string) => redeemFromGoal({ ...keyOf(draft.goal), listaAtivo }, password);
    const ending = await placeOrder(sign({ title: movement, showsEnding: 'refusal', send }));
    if (ending.kind === 'done') finish('RedeemInvestmentResultScene', { redeemed: ending.answer.listaAtivoResgate });
  }

  return (
    <ScreenContainer
      header={<NavbarHeader title="Confirmar resgate" />}
      footer={<Button label={actionOf(movement)} width="auto" onPress={redeem} />}
    >
      <AmountHead {...headOf(movement)} />
      <CardRows>
        {chosen.map(({ asset, cents }) => (
          <SimpleLine
            key={asset.codigoAtivoFinanceiro}
            label={asset.nomeAtivoFinanceiro}
            description={`Cai ${writeArrival(asset.quantidadeDiaPrazoFinanceiroResgate)}`}
            value={writeReais(cents)}
          />
        ))}
      </CardRows>
    </ScreenContainer>
  );
}
