import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { KovEventEmitter } from '@/core/shell';
import { useShellEvent } from '@/journeys/task/useShellEvent';

const PERIOD = 3000;

interface Question<T> {
  queryKey: unknown[];
  queryFn(): Promise<T>;
  /** What is known already isn't asked for. */
  enabled?: boolean;
  isLast?(answer: T): boolean;
}

/** For what is paid in another application: asks while the screen is there, and at once when the customer is back. */
export function useAskingAgain<T>({ isLast, enabled = true, ...question }: Question<T>) {
  const goesOn = (answer?: T) => enabled && !(answer !== undefined && isLast?.(answer));
  const query = useQuery(
    { ...question, enabled, gcTime: 0, refetchInterval: ({ state }) => goesOn(state.data) && PERIOD },
    queryClient,
  );
  useShellEvent<void>(KovEventEmitter.createEventEmitterOnResume, () => void (goesOn(query.data) && query.refetch()));
  return query;
}
