import { useQuery } from '@tanstack/react-query';
import { AccountManagerPersistenceAS as accounts, type Widget } from '@/core/accounts';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { loadWidgets } from './list';

const queryKey = ['home arrangement'];

/** The widgets of the account in use, in their order. Empty until the phone has read how they stand. */
export function useArrangement(): Widget[] {
  const queryFn = async () => (KovUser.account ? loadWidgets(KovUser.account) : []);
  const { data = [] } = useQuery({ queryKey, queryFn }, queryClient);
  return data;
}

/** Keeps an arrangement of the customer's own. */
export async function arrange(widgets: Widget[]): Promise<void> {
  if (KovUser.account) await accounts.replaceWidgetsForAccount(KovUser.account, widgets);
  await queryClient.invalidateQueries({ queryKey });
}
