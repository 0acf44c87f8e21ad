import type { Navigation } from '@/core/navigation';
import { asTold } from '@/journeys/task/uncertain';
import { leaveOpening } from './leave';

const endings = new WeakSet<Error>();

/** For `catch`, if a company's account can't be created or found. The customer can't continue today, and the bank keeps the request. */
export function endWithoutAccount(error: Error): never {
  const ending = asTold(error);
  endings.add(ending);
  throw ending;
}

/** For the `alert` of `Loaded`: whoever has closed it leaves. All other errors can be tried again on the screen. */
export const leavingWithoutAccount = (navigation: Navigation, error: Error | null) =>
  error && endings.has(error) ? { leave: () => leaveOpening(navigation) } : undefined;
