import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { KovEventEmitter } from '@/core/shell';
import { useShellEvent } from '@/journeys/task/useShellEvent';

const PERIOD = 3000;

interface Question<T> {
  queryKey: unknown[];
  queryFn(): Promise<T>;
  /** Set it to false if the answer is already known. */
  enabled?: boolean;
  isLast?(answer: T): boolean;
}

/** For payments in another application: asks repeatedly while the screen is open, and immediately when the customer returns. */
export function useAskingAgain<T>({ isLast, enabled = true, ...question }: Question<T>) {
  const goesOn = (answer?: T) => enabled && !(answer !== undefined && isLast?.(answer));
  const query = useQuery(
    { ...question, enabled, gcTime: 0, refetchInterval: ({ state }) => goesOn(state.data) && PERIOD },
    queryClient,
  );
  useShellEvent<void>(KovEventEmitter.createEventEmitterOnResume, () => void (goesOn(query.data) && query.refetch()));
  return query;
}
