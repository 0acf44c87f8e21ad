import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { orNone } from '@/journeys/task/orNone';
import { InvestConfirmation } from '../order/InvestConfirmation';
import { type Framing, useFraming } from '../order/suitability';
import { listClientGoals } from '../plan/contracts/operations';
import { factsOf } from '../plan/facts';
import { investInPlan, movementOf, namedAssetsOf } from '../plan/invest';
import { simulatorFlow } from './flow';
import { recordProposalAccepted } from './operations';
import { nextPortfolioName } from './portfolio-name';

/** The bank may refuse to list a customer's contracts if there are none. */
async function findName() {
  const contracts = await orNone(listClientGoals(), () => []);
  return nextPortfolioName(contracts.map((each) => each.nomePersonalizadoContrato));
}

export default function SuggestedPortfolioConfirmation(props: FlowProps) {
  const { navigation } = props;
  const { draft, change, finish } = useFlow(simulatorFlow, props);
  const { simulation } = draft;
  const assets = simulation ? namedAssetsOf(simulation) : [];
  const found = useFraming(assets).data;
  if (!simulation) return null;

  const onSubmit = async (framing: Framing) => {
    const investments = await investInPlan({
      simulation,
      framing,
      contractCode: draft.contractCode,
      findName,
      onContract: (contractCode) => change({ contractCode }),
      label: 'SuggestedPortfolioConfirmation',
    });
    if (!investments) return;
    // The money has been invested, even if this fails.
    if (framing.framedClient) {
      recordProposalAccepted({ numeroSimulacaoPlano: simulation.plan.numeroSimulacaoPlanoInvestimento }).catch(() => {});
    }
    finish('SuggestedPortfolioApplicationPerformed', { investments });
  };

  return (
    <InvestConfirmation
      navigation={navigation}
      movement={movementOf(simulation, 'sua carteira sugerida')}
      details={factsOf(simulation.wish)}
      assets={assets}
      onConfirm={onSubmit}
    >
      <CardRows empty={null}>
        {found && (
          <NavigationLine
            chevron
            label="Condições da proposta"
            onPress={() => navigation.push('ProposalConditionsScene', { ...found, simulation })}
          />
        )}
      </CardRows>
    </InvestConfirmation>
  );
}
