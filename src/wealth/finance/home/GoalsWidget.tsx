/*
 * Shows the customer's newest goals and leads to creating one or to the details of one. Other code
 * can have the goals fetched again through the update topic.
 */
import { useCanOpen } from '@/journeys/entries';
import { WidgetContent } from '@/journeys/widget';
import { type Goal, keyOf, useGoals } from '../../investments/goals/goal';
import { NewestGoals } from '../../investments/goals/NewestGoals';
import { financeClick } from '../shared/tracking';
import { useUpdateTopic, WidgetFrame, type WidgetProps } from './WidgetFrame';

export function GoalsWidget({ navigation }: WidgetProps) {
  const query = useGoals();
  const canCreate = useCanOpen('GoalObjectivesScreen');
  useUpdateTopic('UPDATE_GOALS_WIDGET', query.refetch);
  // The widget disappears only when the goals have loaded as an empty list and none can be
  // created. While loading, the length is undefined, so the frame stays. The hooks have to run
  // before this return.
  if (!canCreate && query.data?.length === 0) return null;

  function create() {
    financeClick('CRIAR_ OBJETIVO_INFORCARD');
    navigation.navigate('GoalObjectivesScreen');
  }

  function open(goal: Goal) {
    financeClick('DETALHAR_OBJETIVO');
    navigation.navigate('GoalDetailScene', keyOf(goal));
  }

  return (
    <WidgetFrame title="Objetivos de vida" more={['GoalsList', 'VER_MEUS_OBJETIVOS']} navigation={navigation} isBare>
      <WidgetContent query={query}>{(goals) => <NewestGoals goals={goals} onCreate={create} onOpen={open} />}</WidgetContent>
    </WidgetFrame>
  );
}
