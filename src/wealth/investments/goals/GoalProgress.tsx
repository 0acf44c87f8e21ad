/*
 * Shows the amount saved for a single goal, above a progress bar if it has a target.
 */
import { View } from 'react-native';
import { Money } from '@/core/text';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useReais } from '@/journeys/amounts/amounts';
import { type Goal, progressOf } from './goal';

/** The amount saved and the progress. Suggested portfolios have no target. */
export function GoalProgress({ goal }: { goal: Goal }) {
  const write = useReais();
  // A contract without a target gets 0 here, which hides the bar and changes the caption.
  const { valorObjetivoContrato: target = 0, valorTotalVinculadoContrato: saved } = goal;
  const hasTarget = target > 0;
  // The bar takes the exact progress, but its label is rounded down: 74.9 reads 74%, so 100% isn't
  // shown before it is reached.
  const progress = progressOf(goal);
  return (
    <View style={column}>
      <View accessible>
        <Caption>{hasTarget ? 'Já alcancei' : 'Valor investido'}</Caption>
        <Title>{write(Money.cents(saved))}</Title>
      </View>
      {hasTarget && (
        <ProgressBar
          still
          value={progress}
          description={`Valor do objetivo: ${write(Money.cents(target))}`}
          valueLabel={`${Math.floor(progress)}%`}
        />
      )}
    </View>
  );
}

const column = { gap: 8 };
