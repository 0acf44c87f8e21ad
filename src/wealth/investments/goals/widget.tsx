/*
 * Puts the customer's goals on the home page and leads from there to one goal, to creating one or
 * to the whole list. The definition loads the goals and decides whether there is anything to show;
 * the view then receives them as data.
 */
import { HOME_ITEMS_IDS } from '@/core/accounts';
import { missingNeed } from '@/core/bundles';
import { screenRecord } from '@/core/navigation';
import { useCanOpen } from '@/journeys/entries';
import { defineWidget, openFromWidget, type WidgetViewProps } from '@/journeys/widget';
import { type Goal, keyOf, listClientGoalsWidget } from './goal';
import { NewestGoals } from './NewestGoals';

function GoalsWidget({ data: goals, navigation }: WidgetViewProps<Goal[]>) {
  const canCreate = useCanOpen('GoalObjectivesScreen');
  const canOpen = useCanOpen('GoalDetailScene');
  const create = () => openFromWidget(screenRecord('GoalObjectivesScreen'), navigation);
  const openGoal = (goal: Goal) => openFromWidget(screenRecord('GoalDetailScene', keyOf(goal)), navigation);
  // An undefined handler tells the list that the action isn't available to this customer.
  return <NewestGoals goals={goals} onCreate={canCreate ? create : undefined} onOpen={canOpen ? openGoal : undefined} />;
}

export const goalsWidget = defineWidget<Goal[]>({
  id: HOME_ITEMS_IDS.METAS,
  title: 'Metas',
  actions: [{ id: 'all', label: 'Ver mais', target: screenRecord('GoalsList') }],
  load: listClientGoalsWidget,
  // Having no goals isn't enough to count as empty: a customer who could create one still gets the
  // widget.
  isEmpty: (goals) => goals.length === 0 && missingNeed({ target: 'GoalObjectivesScreen' }) !== undefined,
  view: GoalsWidget,
  isRow: true,
});
