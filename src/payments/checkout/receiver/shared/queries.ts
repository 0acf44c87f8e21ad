import { queryClient } from '@/core/query';

const KEY = 'checkout/receiver';

export const receiverQuery = <T>(key: unknown[], queryFn: () => Promise<T>) => ({ queryKey: [KEY, ...key], queryFn });

/** Every open screen of the receiver asks again, its lists too. */
export async function receiverChanged() {
  const predicate = ({ queryKey }: { queryKey: readonly unknown[] }) =>
    queryKey.slice(0, 2).some((part) => String(part).startsWith(KEY));
  await queryClient.cancelQueries({ predicate });
  await queryClient.invalidateQueries({ predicate });
}

/** The name of a list of records that `receiverChanged` reloads. */
export const listName = (name: string) => `${KEY}/${name}`;
