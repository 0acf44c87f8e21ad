import { useQuery } from '@tanstack/react-query';
import { AccountManagerPersistenceAS as accounts, OPTIONAL_WIDGETS, SIMPLE_HOME, type Widget } from '@/core/accounts';
import { queryClient } from '@/core/query';
import { PreferencesPersistenceAS as preferences } from '@/core/storage';
import { KovUser } from '@/core/user';
import { keepChoice, keepPreference } from '@/journeys/task/keep-choice';
import { loadWidgets, numbered, withLocked } from './list';

const queryKey = ['home arrangement'];

/** The widgets of the account in use, in their order. Empty until the phone has read how they stand. */
export function useArrangement(): Widget[] {
  const { data = [] } = useQuery({ queryKey, queryFn: loadArrangement }, queryClient);
  return data;
}

/** Keeps an arrangement of the customer's own. False when the phone didn't. */
export async function arrange(widgets: Widget[]): Promise<boolean> {
  const { account } = KovUser;
  const isKept =
    account !== undefined &&
    (await keepChoice(async () => accounts.replaceWidgetsForAccount(account, await withLocked(account, widgets))));
  if (isKept) queryClient.setQueryData(queryKey, widgets);
  return isKept;
}

/** Leaves the balance and the cards alone on the home, or goes back to how the bank arranges it. */
export async function simplifyHome(isSimple: boolean): Promise<boolean> {
  if (!(await keepPreference(SIMPLE_HOME, isSimple)) || !KovUser.account) return false;
  accounts.resetWidgetsList(KovUser.account);
  await queryClient.invalidateQueries({ queryKey });
  return true;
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
    await accounts.replaceWidgetsForAccount(account, await withLocked(account, widgets));
  }
  return widgets;
}
