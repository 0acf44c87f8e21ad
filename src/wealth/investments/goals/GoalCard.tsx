/*
 * Draws goals as cards with the amount saved and, if there is a target, the progress towards it.
 * `GoalCards` turns a list into such cards and passes the chosen goal back.
 */
import { Money } from '@/core/text';
import { useReais } from '@/journeys/amounts/amounts';
import { DueCard } from '@/journeys/lists/DueCard';
import { type Goal, imageOf, progressOf } from './goal';

/** The amount saved and the progress. Suggested portfolios have no target. */
export function GoalCard({ goal, onPress }: { goal: Goal; onPress?(): void }) {
  const write = useReais();
  // A missing target counts as 0, and both leave out the progress and change the text. The
  // percentage is rounded down, so 99.6 reads 99% and a goal doesn't look complete too early.
  const { valorObjetivoContrato: target = 0, valorTotalVinculadoContrato: saved } = goal;
  const percent = progressOf(goal);
  return (
    <DueCard
      title={goal.nomePersonalizadoContrato}
      amount={write(Money.cents(saved))}
      text={target > 0 ? 'Já alcancei' : 'Valor investido'}
      due={
        target > 0
          ? {
              percent,
              done: `${Math.floor(percent)}%`,
              icon: imageOf(goal.codigoObjetivoPlanoInvestimento),
              label: 'Valor do objetivo',
              value: write(Money.cents(target)),
            }
          : undefined
      }
      onPress={onPress}
    />
  );
}

/**
 * Without `onOpen` the cards get no `onPress` at all, instead of one that does nothing.
 */
export const GoalCards = ({ goals, onOpen }: { goals: Goal[]; onOpen?(goal: Goal): void }) =>
  goals.map((goal) => (
    <GoalCard key={goal.codigoContratoAssessoriaInvestimento} goal={goal} onPress={onOpen && (() => onOpen(goal))} />
  ));
