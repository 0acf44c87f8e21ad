import { queryClient } from '@/core/query';
import { defineRecords } from '@/journeys/lists/records';
import { inOwnWords } from '../../shared/failure';

const KEY = 'checkout/receiver';

export const receiverQuery = <T>(key: unknown[], load: () => Promise<T>) => ({
  queryKey: [KEY, ...key],
  queryFn: () => inOwnWords(load()),
});

export const receiverRecords: typeof defineRecords = (source) =>
  defineRecords({ ...source, loadPage: (...given) => inOwnWords(source.loadPage(...given)) });

const isOwn = ({ queryKey }: { queryKey: readonly unknown[] }) =>
  queryKey.slice(0, 2).some((part) => String(part).startsWith(KEY));

/** Reloads all open screens of the recipient in the background. */
export function receiverChanged() {
  void queryClient.cancelQueries({ predicate: isOwn }).then(() => queryClient.invalidateQueries({ predicate: isOwn }));
}
