/*
 * Shows the last goals of a list, or an invitation to create one if it is empty.
 */
import { Card } from '@/design-system/components/card/Card';
import { GoalCards } from './GoalCard';
import type { Goal } from './goal';
import { NoGoals } from './NoGoals';

/**
 * Counted from the end, so the list must have its newest goals last.
 */
const MOST_SHOWN = 2;

interface Props {
  goals: Goal[];
  onCreate?(): void;
  onOpen?(goal: Goal): void;
}

/** The customer's latest goals, for widgets. */
export function NewestGoals({ goals, onCreate, onOpen }: Props) {
  if (goals.length === 0) {
    return (
      <Card>
        <NoGoals onCreate={onCreate} />
      </Card>
    );
  }
  return <GoalCards goals={goals.slice(-MOST_SHOWN)} onOpen={onOpen} />;
}
