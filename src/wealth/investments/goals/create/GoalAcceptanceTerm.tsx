/*
 * Last step of creating or adding to a goal: shows the simulated investment and, once confirmed,
 * invests in its assets and finishes the flow with the results.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { InvestConfirmation } from '../../order/InvestConfirmation';
import type { Framing } from '../../order/suitability';
import { factsOf } from '../../plan/facts';
import { investInPlan, investmentOf, namedAssetsOf } from '../../plan/invest';
import { goalFlow } from './flow';

export default function GoalAcceptanceTerm(props: FlowProps) {
  const { draft, change, finish } = useFlow(goalFlow, props);
  const { simulation, name } = draft;
  if (!simulation) return null;

  const invest = async (framing: Framing) => {
    const investments = await investInPlan({
      simulation,
      framing,
      name,
      contractCode: draft.contract,
      // The contract's code is kept in the draft as soon as it is known. If investing then stops
      // halfway, another attempt passes it as `contractCode`.
      onContract: (code) => change({ contract: code }),
      label: 'GoalAcceptanceTerm',
    });
    // Without investments the customer stays here and can confirm again.
    if (investments) finish('GoalResultScene', { investments });
  };

  return (
    <InvestConfirmation
      navigation={props.navigation}
      movement={investmentOf(simulation, name)}
      details={factsOf(simulation.wish)}
      assets={namedAssetsOf(simulation)}
      onConfirm={invest}
    />
  );
}
