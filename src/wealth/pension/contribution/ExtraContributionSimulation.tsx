/*
 * First step of the contribution flow: asks for the amount and passes it to the distribution step.
 * Below the form it links to the customer's other plans, which open in a separate simulation
 * screen that joins the same flow one step later.
 */
import type { Cents } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { PensionPage } from '../shared/PensionPage';
import { holderOf, openPlan, type Registration, usePlans } from '../shared/plan';
import { ExtraAmount } from './ExtraAmount';
import { type Contribution, contributionFlow } from './flow';

export default function ExtraContributionSimulation(props: FlowProps<{ registration: Registration; amount?: Cents }>) {
  // Turns the screen's parameters into a draft. The amount is there if an offer led here; without
  // one it becomes 0, as `Contribution` requires an amount.
  const { draft, next } = useFlow(
    contributionFlow,
    props,
    ({ registration, amount }): Contribution => ({ registration, amount: amount ?? 0 }),
  );
  const { registration } = draft;
  // Leaves out the plan that is already on screen. While the plans are loading, or if they fail,
  // this is undefined and no rows are drawn, so the form doesn't depend on them.
  const others = usePlans().data?.filter(({ textoMatricula }) => textoMatricula !== registration.textoMatricula);

  return (
    <PensionPage title={registration.textoNomePlano} next={{ label: 'Continuar' }}>
      <ExtraAmount
        question="Quanto você quer aportar?"
        registration={registration}
        initial={draft.amount}
        onSubmit={(amount) => void next({ amount })}
      />
      <CardRows title="Simule também">
        {others?.map((plan) => (
          <NavigationLine
            key={plan.textoMatricula}
            label={plan.textoNomePlano}
            description={holderOf(plan)}
            accessibilityLabel={`Simular aporte extra, ${plan.textoNomePlano}`}
            onPress={() => void openPlan(plan, 'ContributionIncreaseSimulationYoung', props.navigation)}
          />
        ))}
      </CardRows>
    </PensionPage>
  );
}
