import { FeatureFlag } from '@/core/flags';
import type { AccountRecord, Central, WidgetRecord } from '@/core/records';
import { KovAccountType } from '@/core/records';
import { changeAccount } from './change';
import { BT_WIDGETS, CENTRALS, HS_WIDGETS, NC_WIDGETS, WIDGETS, WIDGETS_NEW_ORDER_PF } from './tables';

/** Copies, so that changing an account's widgets doesn't change these tables. */
export const widgetRecords = (list: WidgetRecord[]): WidgetRecord[] =>
  list.map(({ ordination, desc, identifier }) => ({ ordination, desc, identifier }));
export const defaultCentrals = (): Central[] => CENTRALS.map((central) => ({ ...central }));

/** Name of the preference that switches an account's home to the simple one. */
export const SIMPLE_HOME = 'simpleHome';

function defaultWidgets({ preferences, accountType }: Pick<AccountRecord, 'preferences' | 'accountType'>): WidgetRecord[] {
  if (preferences?.[SIMPLE_HOME]) return HS_WIDGETS;
  if (accountType === KovAccountType.BROTAL) return BT_WIDGETS;
  return FeatureFlag.isFeatureEnabled('ENABLE_WD_OLD_ORDER') ? WIDGETS : WIDGETS_NEW_ORDER_PF;
}

export const firstWidgets = (accountType?: string): WidgetRecord[] =>
  widgetRecords(accountType === KovAccountType.NAO_CORRENTISTA ? NC_WIDGETS : defaultWidgets({ accountType }));

export const replaceWidgets = (account: AccountRecord, list: WidgetRecord[], widgetsDefault = false) =>
  changeAccount(account, () => ({ widgets: widgetRecords(list), widgetsDefault }));

/** Returns the new list at once, and stores it in the background. */
export function resetWidgets(account: AccountRecord): WidgetRecord[] {
  const list = defaultWidgets(account);
  void replaceWidgets(account, list, true);
  return widgetRecords(list);
}
