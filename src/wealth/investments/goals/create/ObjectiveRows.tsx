import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { WhenEmpty } from '@/journeys/pages/emptiness';
import type { Objective } from '../../plan/operations';
import { FOR_GOALS, mayBeAdvised } from '../../registration/advice';
import { imageOf } from '../goal';

interface Props {
  title: string;
  objectives: Objective[];
  empty?: WhenEmpty;
  navigation: Navigation;
}

/** Ideas for goals. Pressing one creates a goal. */
export function ObjectiveRows({ title, objectives, empty, navigation }: Props) {
  async function begin(objective: number) {
    if (await mayBeAdvised(navigation, FOR_GOALS)) navigation.push('GoalCreateScene', { objective });
  }
  return (
    <CardRows title={title} empty={empty}>
      {objectives.map(({ codigoObjetivoPlanoInvestimento: code, nomeObjetivoPlanoInvestimento: name }) => (
        <NavigationLine key={code} label={name} prefixIconProps={{ name: imageOf(code) }} onPress={() => begin(code)} />
      ))}
    </CardRows>
  );
}
