/*
 * Simulates an extra contribution to one pension plan and hands the chosen amount to the
 * contribution flow. ExtraAmount holds and checks the amount; on submission, `contribute` enters
 * the flow at the distribution step, so the flow's own simulation step is left out.
 */
import type { ScreenProps } from '@/core/navigation';
import type { Cents } from '@/core/text';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { openPlanRegulation } from '../funds/documents';
import { PensionPage } from '../shared/PensionPage';
import type { Registration } from '../shared/plan';
import { ExtraAmount } from './ExtraAmount';
import { contributionFlow } from './flow';

export default function ContributionIncreaseSimulationYoung({ navigation, route }: ScreenProps<{ registration: Registration }>) {
  const { registration } = route.params;
  // The amount is in cents. The registration goes along because the later steps read it from the
  // draft.
  const contribute = (amount: Cents) =>
    contributionFlow.resume('ExtraContributionDistribution', { registration, amount }, navigation);
  // Takes the text before the first space; a name without spaces is used whole.
  const [child] = registration.nomeParticipante.split(' ');
  return (
    <PensionPage title={registration.textoNomePlano} next={{ label: 'Fazer este aporte' }}>
      <ExtraAmount question={`Quanto a mais para ${child}?`} registration={registration} onSubmit={contribute} />
      <LinkNavigation
        label="Ver o regulamento do plano"
        onPress={() => void openPlanRegulation(registration.numeroMatricula, navigation)}
      />
    </PensionPage>
  );
}
