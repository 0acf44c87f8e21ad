import { Card } from '@/design-system/components/card/Card';
import { WidgetContent } from '@/journeys/widget';
import { GoalCard } from '../../investments/goals/GoalCard';
import { type Goal, keyOf, useGoals } from '../../investments/goals/goal';
import { NoGoals } from '../../investments/goals/NoGoals';
import { financeClick } from '../shared/tracking';
import { useUpdateTopic, WidgetFrame, type WidgetProps } from './WidgetFrame';

const SHOWN = 2;

/** The newest of what the customer saves for. */
export function GoalsWidget({ navigation }: WidgetProps) {
  const query = useGoals();
  useUpdateTopic('UPDATE_GOALS_WIDGET', query.refetch);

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
      <WidgetContent query={query}>
        {(goals) =>
          goals.length === 0 ? (
            <Card>
              <NoGoals onCreate={create} />
            </Card>
          ) : (
            goals
              .slice(-SHOWN)
              .map((goal) => <GoalCard key={goal.codigoContratoAssessoriaInvestimento} goal={goal} onPress={() => open(goal)} />)
          )
        }
      </WidgetContent>
    </WidgetFrame>
  );
}
