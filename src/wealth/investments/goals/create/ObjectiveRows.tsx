/*
 * Lists objectives as rows that lead into creating a goal. A press carries only the objective's
 * code, from which GoalCreateScene starts.
 */
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Objective } from '../../plan/operations';
import { FOR_GOALS, mayBeAdvised } from '../../registration/advice';
import { imageOf } from '../goal';

interface Props {
  title: string;
  objectives: Objective[];
  navigation: Navigation;
}

/** Ideas for goals. Pressing one creates a goal. */
export function ObjectiveRows({ title, objectives, navigation }: Props) {
  async function begin(objective: number) {
    // The check is awaited before anything is pushed, so the customer stays on the current screen
    // unless it agrees. The code goes into the route as `objective`, not as a place in the list.
    if (await mayBeAdvised(navigation, FOR_GOALS)) navigation.push('GoalCreateScene', { objective });
  }
  return (
    <CardRows title={title}>
      {objectives.map(({ codigoObjetivoPlanoInvestimento: code, nomeObjetivoPlanoInvestimento: name }) => (
        <NavigationLine key={code} label={name} prefixIconProps={{ name: imageOf(code) }} onPress={() => begin(code)} />
      ))}
    </CardRows>
  );
}
