import { HOME_ITEMS_IDS } from '@/core/accounts';
import { screenRecord } from '@/core/navigation';
import { defineWidget, useWidgetOpener, type WidgetViewProps } from '@/journeys/widget';
import { type Goal, keyOf, listClientGoalsWidget } from './goal';
import { NewestGoals } from './NewestGoals';

function GoalsWidget({ data: goals, navigation }: WidgetViewProps<Goal[]>) {
  const create = useWidgetOpener('GoalObjectivesScreen', navigation);
  const open = useWidgetOpener('GoalDetailScene', navigation);
  return <NewestGoals goals={goals} onCreate={create && (() => create())} onOpen={open && ((goal) => open(keyOf(goal)))} />;
}

export const goalsWidget = defineWidget<Goal[]>({
  id: HOME_ITEMS_IDS.METAS,
  title: 'Metas',
  actions: [{ id: 'all', label: 'Ver mais', target: screenRecord('GoalsList') }],
  load: listClientGoalsWidget,
  view: GoalsWidget,
  isRow: true,
});
