/*
 * Presents a simulated plan in two tabs, the forecast and the distribution, before the customer
 * goes on. The scenarios are derived from the projection at each render, and the first of them
 * serves as the expected result. Pressing a scenario passes it on together with the whole
 * simulation, which the next scene needs for its chart and facts. Continuing is left to the caller
 * through onConfirm, while closing asks for confirmation first.
 */
import type { Navigation } from '@/core/navigation';
import { inReais, Money, writeMoney } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { Distribution } from './Distribution';
import { askToLeave } from './exits';
import { ProjectionChart } from './ProjectionChart';
import { writeMonthAhead } from './period';
import { scenariosOf } from './projection';
import type { Simulation } from './simulation';

interface Props {
  navigation: Navigation;
  title: string;
  simulation: Simulation;
  onConfirm(): void;
}

/**
 * Both amounts are in reais. Reaching the target exactly counts as success, so the missing amount
 * is always above zero in the second text. A target of 40,000 with 38,500 expected gives 1,500
 * missing.
 */
function writeReach(target: number, expected: number): string {
  if (expected >= target) return `Com este plano, você deve alcançar seu objetivo de ${inReais(target)}.`;
  const missing = Money.minus(Money.cents(target), Money.cents(expected));
  return `Devem faltar ${writeMoney(missing)} para o seu objetivo. Para chegar lá, aumente o prazo ou os valores.`;
}

/** The expected result of a simulated plan, and its investments. */
export function PlanSummary({ navigation, title, simulation, onConfirm }: Props) {
  const { wish, projection } = simulation;
  const scenarios = scenariosOf(projection);
  // The order of scenariosOf matters: its first entry is the headline and is compared with the
  // target. With an empty list this is undefined, and a note replaces the amount.
  const [expected] = scenarios;
  const prediction = (
    <TabPage>
      {expected ? (
        <AmountHead amount={inReais(expected.value)} text={`previstos para ${writeMonthAhead(wish.quantidadeMes)}`} />
      ) : (
        <Note>Não há previsão para este plano agora.</Note>
      )}
      {expected && wish.valorObjetivoContrato > 0 && <Note>{writeReach(wish.valorObjetivoContrato, expected.value)}</Note>}
      <ProjectionChart projection={projection} />
      <CardRows title="Cenários">
        {scenarios.map((scenario) => (
          <NavigationLine
            key={scenario.mode}
            label={scenario.name}
            description={inReais(scenario.value)}
            onPress={() => navigation.push('GoalScenarioScene', { simulation, scenario })}
          />
        ))}
      </CardRows>
    </TabPage>
  );
  const distribution = (
    <TabPage>
      <Distribution simulation={simulation} navigation={navigation} />
    </TabPage>
  );
  // The tabs' contents are built above as elements, so both get the same simulation and can't show
  // different plans.
  return (
    <ListScreen
      header={<NavbarHeader title={title} isPersonal onClose={() => askToLeave(navigation)} />}
      footer={<Button label="Continuar" onPress={onConfirm} />}
    >
      <Tabs
        tabs={[
          { title: 'PREVISÃO', content: prediction },
          { title: 'DISTRIBUIÇÃO', content: distribution },
        ]}
      />
    </ListScreen>
  );
}
