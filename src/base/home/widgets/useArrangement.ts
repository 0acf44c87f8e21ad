import {
  type AccountRecord,
  AccountManagerPersistenceAS as accounts,
  OPTIONAL_WIDGETS,
  SIMPLE_HOME,
  type WidgetRecord,
} from '@/core/accounts';
import { changeAnswer, reloadAnswer, useAnswer } from '@/core/query';
import { json, persisted, PreferencesPersistenceAS as preferences } from '@/core/storage';
import { KovUser } from '@/core/user';
import { keepChoice, keepPreference } from '@/journeys/task/keep-choice';
import { loadWidgets, numbered, standardOf, withLocked } from './list';

/** The sorted widgets of the account in use. Empty until they have been loaded from the phone. */
export function useArrangement(): WidgetRecord[] {
  const { data = [] } = useAnswer(loadArrangement);
  return data;
}

/** Stores the customer's arrangement. False if the phone couldn't. */
export async function arrange(widgets: WidgetRecord[]): Promise<boolean> {
  const { account } = KovUser;
  const isKept =
    account !== undefined &&
    (await keepChoice(async () => accounts.replaceWidgetsForAccount(account, await withLocked(account, widgets))));
  if (isKept) changeAnswer(loadArrangement, undefined, () => widgets);
  return isKept;
}

/** The customer's own arrangement, while the home is reduced. */
const OWN_HOME = 'ownHome';

/** Reduces the home to the balance and the cards, or restores what the customer or the bank had arranged. */
export async function simplifyHome(isSimple: boolean): Promise<boolean> {
  const { account } = KovUser;
  if (!(await keepPreference(SIMPLE_HOME, isSimple)) || !account) return false;
  const own = account.preferences?.[OWN_HOME] as WidgetRecord[] | undefined;
  await accounts.setPreferenceForAccount(account, OWN_HOME, isSimple && !account.widgetsDefault ? account.widgets : undefined);
  accounts.resetWidgetsList(account);
  if (own && !isSimple) await accounts.replaceWidgetsForAccount(account, own);
  await reloadAnswer(loadArrangement);
  return true;
}

/** For each account: the bank's widgets that the customer has had on the home, or could have put there. */
const offeredSoFar = persisted('@HOME:offeredWidgets', json<Record<string, string[] | undefined>>({}), 'customer');

/** What the bank has added to the standard home since then also appears on a home that the customer has arranged. */
async function addNewWidgets(account: AccountRecord) {
  const all = await offeredSoFar.get();
  const former = all[account.idAccount];
  const added = (await standardOf(account)).filter(({ identifier }) => !former?.includes(identifier));
  if (added.length === 0) return;
  await offeredSoFar.store({ ...all, [account.idAccount]: [...(former ?? []), ...added.map(({ identifier }) => identifier)] });
  if (!former || account.widgetsDefault) return;
  const missing = added.filter(({ identifier }) => account.widgets.every((widget) => widget.identifier !== identifier));
  await accounts.replaceWidgetsForAccount(account, numbered([...account.widgets, ...missing]));
}

/** Whether the widget has to be added now. If the phone can't note that it was, it's added another time. */
async function takeForced(mci: string, widgetId: string): Promise<boolean> {
  if (!(await preferences.getForceWidgetAppear(mci, widgetId))) return false;
  await preferences.setForceWidgetAppear(false, mci, widgetId);
  return true;
}

async function loadArrangement(): Promise<WidgetRecord[]> {
  const { account, mci } = KovUser;
  if (!account) return [];
  // Without new widgets, the home is still complete.
  if (!account.preferences?.[SIMPLE_HOME]) await addNewWidgets(account).catch(() => {});
  let widgets = await loadWidgets(account);
  if (account.preferences?.[SIMPLE_HOME]) return widgets;
  for (const widget of OPTIONAL_WIDGETS) {
    if (!(await takeForced(mci, widget.identifier).catch(() => false))) continue;
    if (widgets.some(({ identifier }) => identifier === widget.identifier)) continue;
    widgets = numbered([...widgets, widget]);
    await accounts.replaceWidgetsForAccount(account, await withLocked(account, widgets));
  }
  return widgets;
}
