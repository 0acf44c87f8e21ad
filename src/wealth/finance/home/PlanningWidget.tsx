/*
 * Shows the plan for the period and banks, or an invitation to make one if it has no budget. An
 * event from elsewhere can make it load again.
 */
import { WidgetContent } from '@/journeys/widget';
import { hasBudget } from '../planning/figures';
import { PlanningInvitation } from '../planning/PlanningInvitation';
import { PlanningView } from '../planning/PlanningView';
import { usePlanning } from '../planning/queries';
import { useUpdateTopic, WidgetFrame, type WidgetProps } from './WidgetFrame';

export function PlanningWidget({ period, banks, navigation }: WidgetProps) {
  const query = usePlanning(period, banks);
  useUpdateTopic('UPDATE_PLANNING_WIDGET', query.refetch);
  // Stays false until data has arrived, so hasBudget isn't asked about undefined and loading
  // happens inside the card.
  const hasNone = query.data !== undefined && !hasBudget(query.data);
  return (
    <WidgetFrame title="Planejamento" more={['Planning', 'VER_PLANEJAMENTO_FINANCEIRO']} navigation={navigation} isBare={hasNone}>
      <WidgetContent query={query}>
        {(plan) => (hasNone ? <PlanningInvitation navigation={navigation} /> : <PlanningView data={plan} alwaysShown />)}
      </WidgetContent>
    </WidgetFrame>
  );
}
