import type { Navigation } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';

/** For screens that are useless without their data. Only an alert tells the error, and closes the screen. */
export function useLoadedOrBack<T>(navigation: Navigation, load: () => Promise<T>, failureText?: string) {
  const query = useAskedOnce(load);
  useErrorAlert(query.error, { title: 'Opa...', text: failureText, leave: navigation.goBack });
  return { ...query, error: null };
}
