import type { Navigation } from '@/core/navigation';
import { asTold } from '@/journeys/task/uncertain';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { leaveOpening } from './leave';

const endings = new WeakSet<Error>();

/** For `catch`, if a company's account can't be created or found. The customer can't continue today, and the bank keeps the request. */
export function endWithoutAccount(error: Error): never {
  const ending = asTold(error);
  endings.add(ending);
  throw ending;
}

/** Tells the customer about such an error, and leaves. All others are left to the screen. */
export function useLeaveWithoutAccount<Query extends { error: Error | null }>(navigation: Navigation, query: Query): Query {
  const ending = query.error && endings.has(query.error) ? query.error : null;
  useErrorAlert(ending, { leave: () => leaveOpening(navigation) });
  return ending ? { ...query, error: null } : query;
}
