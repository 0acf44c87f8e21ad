import { HOME_ITEMS_IDS } from '@/core/accounts';
import { NavigationTypes } from '@/core/navigation';
import { Card } from '@/design-system/components/card/Card';
import { defineWidget, useWidgetOpener, type WidgetViewProps } from '@/journeys/widget';
import { GoalCard } from './GoalCard';
import { type Goal, keyOf, listClientGoalsWidget } from './goal';
import { NoGoals } from './NoGoals';

const MOST_SHOWN = 2;

function GoalsWidget({ data: goals, navigation }: WidgetViewProps<Goal[]>) {
  const create = useWidgetOpener('GoalObjectivesScreen', navigation);
  const open = useWidgetOpener('GoalDetailScene', navigation);
  if (goals.length === 0) {
    return (
      <Card>
        <NoGoals onCreate={create && (() => create())} />
      </Card>
    );
  }
  return goals
    .slice(-MOST_SHOWN)
    .map((goal) => (
      <GoalCard key={goal.codigoContratoAssessoriaInvestimento} goal={goal} onPress={open && (() => open(keyOf(goal)))} />
    ));
}

export const goalsWidget = defineWidget<Goal[]>({
  id: HOME_ITEMS_IDS.METAS,
  title: 'Metas',
  actions: [{ id: 'all', label: 'Ver mais', target: { type: NavigationTypes.SCREEN, target: 'GoalsList' } }],
  load: listClientGoalsWidget,
  view: GoalsWidget,
  isRow: true,
});
