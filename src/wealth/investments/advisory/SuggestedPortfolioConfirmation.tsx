/*
 * Lets the customer confirm a whole suggested portfolio, which is invested as a plan with several
 * assets. The simulation in the draft provides the assets, the facts and the movement shown. After
 * the investment, the accepted proposal is recorded for framed customers, and the flow goes on to
 * the result without waiting for that.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { InvestConfirmation } from '../order/InvestConfirmation';
import { type Framing, useFraming } from '../order/suitability';
import { factsOf } from '../plan/facts';
import { investInPlan, investmentOf, namedAssetsOf } from '../plan/invest';
import { simulatorFlow } from './flow';
import { recordProposalAccepted } from './operations';

export default function SuggestedPortfolioConfirmation(props: FlowProps) {
  const { navigation } = props;
  const { draft, finish } = useFlow(simulatorFlow, props);
  const { simulation } = draft;
  // An empty list stands in for a missing simulation, because `useFraming` has to be called in
  // every render, and so before the early return.
  const assets = simulation ? namedAssetsOf(simulation) : [];
  const found = useFraming(assets).data;
  if (!simulation) return null;

  const onSubmit = async (framing: Framing) => {
    const investments = await investInPlan({ simulation, framing, label: 'SuggestedPortfolioConfirmation' });
    // Without investments nothing is recorded and the customer stays on the confirmation.
    if (!investments) return;
    // The money has been invested, even if this fails.
    if (framing.framedClient) {
      // Not awaited, so a slow answer doesn't hold up the result screen. The empty `catch` keeps a
      // failure from becoming an unhandled rejection.
      recordProposalAccepted({ numeroSimulacaoPlano: simulation.plan.numeroSimulacaoPlanoInvestimento }).catch(() => {});
    }
    finish('SuggestedPortfolioApplicationPerformed', { investments });
  };

  // The link to the conditions appears once the suitability result is there. Opened without it,
  // the conditions would treat each customer as not framed.
  return (
    <InvestConfirmation
      navigation={navigation}
      movement={investmentOf(simulation)}
      details={factsOf(simulation.wish)}
      assets={assets}
      onConfirm={onSubmit}
    >
      <CardRows>
        {found && (
          <NavigationLine
            label="Condições da proposta"
            onPress={() => navigation.push('ProposalConditionsScene', { ...found, simulation })}
          />
        )}
      </CardRows>
    </InvestConfirmation>
  );
}
