/*
 * Breaks down what the payment costs on one card. The card comes from the route and the amount
 * from the draft, and nothing is changed or passed on.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, writeMoney } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useFlow } from '@/journeys/flow/flow';
import type { FlowParams } from '@/journeys/flow/steps';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { pixFlow } from '../../flow';
import { costWanted } from './cards';
import { calculateCardCost } from './operations';

/** All costs of paying by card. */
export default function VipPixMoreDetails(props: ScreenProps<{ card: string } & FlowParams>) {
  const { draft } = useFlow(pixFlow, props);
  // The same operation and input as when the customer goes on with this card, so both ask for the
  // cost of the same amount.
  const query = useAnswer(calculateCardCost, costWanted(draft, props.route.params.card));
  // The Pix amount is in cents and the costs are in reais, hence the two ways of writing them:
  // 10000 and 104.37 belong to the same payment.
  return (
    <ScreenContainer header="Custo total">
      <Loaded query={query}>
        {({ valorFinanciado, valorJuros, valorImposto, textoCustoEfetivoTotal }) => (
          <Details
            details={[
              { label: 'Valor do Pix', value: writeMoney(draft.amount) },
              { label: 'Juros', value: inReais(valorJuros) },
              { label: 'IOF', value: inReais(valorImposto) },
              { label: 'Valor total', value: inReais(valorFinanciado) },
              { label: 'Custo efetivo total', value: textoCustoEfetivoTotal },
            ]}
          />
        )}
      </Loaded>
    </ScreenContainer>
  );
}
