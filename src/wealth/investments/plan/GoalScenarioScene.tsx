/*
 * Shows one scenario of a simulated plan: its final amount, the customer's requirements and the
 * chart in the scenario's mode. Simulation and scenario both come from the route params, so the
 * scene requests nothing itself.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { writePercent } from '@/journeys/amounts/writePercent';
import { Details, fact } from '@/journeys/pages/Details';
import { factsOf } from './facts';
import { ProjectionChart } from './ProjectionChart';
import { writeMonthAhead } from './period';
import type { Scenario } from './projection';
import type { Simulation } from './simulation';

export default function GoalScenarioScene({ route }: ScreenProps<{ simulation: Simulation; scenario: Scenario }>) {
  const { wish, projection } = route.params.simulation;
  // perCdi may be undefined, and then fact gets false instead of a text. The check is against
  // undefined so that a rate of 0 is still written as a percentage.
  const { name, mode, value, perCdi } = route.params.scenario;
  return (
    <ScreenContainer header={name}>
      <AmountHead amount={inReais(value)} text={`previstos para ${writeMonthAhead(wish.quantidadeMes)}`} />
      <Details
        details={[
          ...fact('Aplicação inicial', inReais(wish.valorAplicacaoInicioInvestimento)),
          ...factsOf(wish),
          ...fact('Rentabilidade', perCdi !== undefined && `${writePercent(perCdi, 0)} do CDI`),
        ]}
      />
      <ProjectionChart projection={projection} mode={mode} />
    </ScreenContainer>
  );
}
