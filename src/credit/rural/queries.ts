import { useEffect } from 'react';
import { EventBus } from '@/core/events';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { useCurrent } from '@/journeys/tracker/useCurrent';

const RELOAD_TRACKING = 'RELOAD_TRACKING';

/** Call this after anything that changes a proposal's state. All queries about the customer's proposals then reload. */
export const reloadTracking = () => EventBus.publish(RELOAD_TRACKING, {});

/** Error handler for `run` when a proposal's state changes. If it is unclear whether the bank has done it, everything reloads. */
export function tellFailure(error: Error) {
  alertError(error);
  if (error instanceof Unconfirmed) reloadTracking();
}

/** For data about proposals and loans. */
export function useRuralQuery<T>(key: unknown[], queryFn: () => Promise<T>) {
  const query = useCurrent(['credit', 'rural', ...key], queryFn);
  const { refetch } = query;
  useEffect(() => EventBus.subscribe(RELOAD_TRACKING, {}, () => void refetch()), [refetch]);
  return query;
}
