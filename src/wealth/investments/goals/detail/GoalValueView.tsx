/*
 * Shows the target and the planned monthly payment of a goal.
 */
import { Money } from '@/core/text';
import { useReais } from '@/journeys/amounts/amounts';
import { Details, fact } from '@/journeys/pages/Details';
import type { DetailedGoal } from '../goal';

/** The goal's target and plan. */
export function GoalValueView({ goal }: { goal: DetailedGoal }) {
  const write = useReais();
  // The bank's amounts are in reais and are converted to cents for writing. For 0, fact gets false
  // instead of a written amount.
  const amount = (label: string, reais: number) => fact(label, reais > 0 && write(Money.cents(reais)));
  return (
    <Details
      title="Seu plano"
      details={[
        ...amount('Valor do objetivo', goal.valorObjetivoRentabilidadeContrato),
        ...amount('Planejado por mês', goal.valorAdicionalAplicacao),
      ]}
    />
  );
}
