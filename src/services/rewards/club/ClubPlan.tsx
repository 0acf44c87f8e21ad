import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useChosen } from '@/journeys/asking/useChosen';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { ClubPage } from './ClubPage';
import { useClubs } from './clubs';
import { clubFlow } from './flow';
import { PlanCards, planId } from './PlanCards';

/** Members can change to another plan here. */
export default function ClubPlan(props: FlowProps) {
  const { draft, next } = useFlow(clubFlow, props);
  const query = useClubs();
  const { listaClube: plans = [] } = query.data ?? {};
  const own = draft.current?.codigoClubeBeneficio;
  const suggested = plans.find(({ codigoClubeBeneficio }) => codigoClubeBeneficio === own) ?? null;
  const [chosen, choose] = useChosen(plans, planId, { suggested, earlier: draft.plan && planId(draft.plan) });
  return (
    <ClubPage
      title="Qual plano você quer?"
      footer={
        <ChoiceButton label="Continuar" chosen={chosen === suggested ? undefined : chosen} onPress={(plan) => next({ plan })} />
      }
    >
      <Loaded query={query}>{() => <PlanCards plans={plans} current={own} chosen={chosen} onChoose={choose} />}</Loaded>
    </ClubPage>
  );
}
