import type { Navigation } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { useLeaveAfterError } from '@/journeys/task/useLeaveAfterError';

/** For screens that are useless without their data. An error is shown in an alert, which closes the screen. */
export function useLoadedOrBack<T>(navigation: Navigation, load: () => Promise<T>, failureText?: string) {
  const query = useAskedOnce(load);
  useLeaveAfterError(query.error, navigation.goBack, { title: 'Opa...', text: failureText });
  return query;
}
