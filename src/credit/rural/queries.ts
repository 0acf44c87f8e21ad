import { useEffect } from 'react';
import { EventBus } from '@/core/events';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { useCurrent } from '@/journeys/tracker/useCurrent';

const RELOAD_TRACKING = 'RELOAD_TRACKING';

/** After whatever moves a proposal on: all that is shown of the customer's proposals asks the bank again. */
export const reloadTracking = () => EventBus.publish(RELOAD_TRACKING, {});

/** For `run`, where a proposal moves on: when nobody knows whether the bank has done it, all that is shown asks the bank again. */
export function tellFailure(error: Error) {
  alertError(error);
  if (error instanceof Unconfirmed) reloadTracking();
}

/** For what the bank knows of proposals and operations. */
export function useRuralQuery<T>(key: unknown[], queryFn: () => Promise<T>) {
  const query = useCurrent(['credit', 'rural', ...key], queryFn);
  const { refetch } = query;
  useEffect(() => EventBus.subscribe(RELOAD_TRACKING, {}, () => void refetch()), [refetch]);
  return query;
}
