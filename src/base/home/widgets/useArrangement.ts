import { useQuery } from '@tanstack/react-query';
import { AccountManagerPersistenceAS as accounts, OPTIONAL_WIDGETS, SIMPLE_HOME, type Widget } from '@/core/accounts';
import { queryClient } from '@/core/query';
import { PreferencesPersistenceAS as preferences } from '@/core/storage';
import { KovUser } from '@/core/user';
import { loadWidgets, numbered } from './list';

const queryKey = ['home arrangement'];

/** The widgets of the account in use, in their order. Empty until the phone has read how they stand. */
export function useArrangement(): Widget[] {
  const { data = [] } = useQuery({ queryKey, queryFn: loadArrangement }, queryClient);
  return data;
}

/** Keeps an arrangement of the customer's own. */
export async function arrange(widgets: Widget[]): Promise<void> {
  if (KovUser.account) await accounts.replaceWidgetsForAccount(KovUser.account, widgets);
  queryClient.setQueryData(queryKey, widgets);
}

/** Leaves the balance and the cards alone on the home, or goes back to how the bank arranges it. */
export async function simplifyHome(isSimple: boolean): Promise<void> {
  if (!KovUser.account) return;
  await accounts.setPreferenceForAccount(KovUser.account, SIMPLE_HOME, isSimple);
  accounts.resetWidgetsList(KovUser.account);
  await queryClient.invalidateQueries({ queryKey });
}

async function loadArrangement(): Promise<Widget[]> {
  const { account, mci } = KovUser;
  if (!account) return [];
  let widgets = await loadWidgets(account);
  for (const widget of OPTIONAL_WIDGETS) {
    if (!(await preferences.getForceWidgetAppear(mci, widget.identifier))) continue;
    await preferences.setForceWidgetAppear(false, mci, widget.identifier);
    if (widgets.some(({ identifier }) => identifier === widget.identifier)) continue;
    widgets = numbered([...widgets, widget]);
    await accounts.replaceWidgetsForAccount(account, widgets);
  }
  return widgets;
}
