import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { LineBody } from '@/design-system/components/line/LineBody';
import { GoalProgress } from './GoalProgress';
import { type Goal, imageOf } from './goal';

export const GoalCard = ({ goal, onPress }: { goal: Goal; onPress?(): void }) => (
  <Card debounceTime={500} onPress={onPress} contentStyle={column}>
    <View style={row}>
      <LineBody
        label={goal.nomePersonalizadoContrato}
        prefixIconProps={{ name: imageOf(goal.codigoObjetivoPlanoInvestimento) }}
        chevron={Boolean(onPress)}
      />
    </View>
    <GoalProgress goal={goal} />
  </Card>
);

const column = { gap: 12 };
const row = { flexDirection: 'row', alignItems: 'center' } as const;
