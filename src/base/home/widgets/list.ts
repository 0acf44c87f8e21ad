import {
  type AccountRecord,
  BT_WIDGETS,
  HOME_ITEMS_IDS,
  KovAccountType,
  modeOf,
  SIMPLE_HOME,
  WIDGETS,
  WIDGETS_NEW_ORDER_PF,
  type WidgetRecord,
} from '@/core/accounts';
import { FeatureFlag } from '@/core/features';
import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';
import { binder } from './binder';
import { getLockedWidgets } from './locked';
import { VersionedConfigLoader } from './VersionedConfigLoader';

const FINANCE = { identifier: 'finance', desc: 'Minhas finanças' };
const BANNERS = { identifier: 'banners', desc: 'Novidades' };

export const numbered = (list: Omit<WidgetRecord, 'ordination'>[]): WidgetRecord[] =>
  list.map((widget, index) => ({ ...widget, ordination: index + 1 }));

/** The finance widget follows the balance, and the banners are always last. */
function withOurs([balance, ...others]: WidgetRecord[]): WidgetRecord[] {
  return numbered([balance, FINANCE, ...others, BANNERS]);
}

const EVENTS = { identifier: 'recentEvents', desc: 'Últimos lançamentos' };

const COMPANY = numbered([
  { identifier: 'billSchedule', desc: 'Boletos a pagar' },
  EVENTS,
  { identifier: HOME_ITEMS_IDS.CARTOES, desc: 'Cartões' },
  { identifier: 'companySolutions', desc: 'Soluções para empresas' },
  BANNERS,
]);

const PERSON = withOurs(WIDGETS_NEW_ORDER_PF);
const PERSON_IN_OLD_ORDER = withOurs(WIDGETS);
const YOUTH = withOurs(BT_WIDGETS);

/** All widgets that are available to this account. */
function widgetsFor(account: AccountRecord): WidgetRecord[] {
  const mode = modeOf(account);
  if (mode === 'AAI') return numbered([EVENTS]);
  if (mode === 'PJ') return COMPANY;
  return account.accountType === KovAccountType.BROTAL ? YOUTH : PERSON;
}

/** The bank's standard arrangement for persons, depending on the type of account. */
export async function fetchWidgetConfig(): Promise<{ items: WidgetRecord[] }> {
  const type = KovUser.isContaPoupanca() ? KovAccountType.POUPANCA : KovAccountType.PADRAO;
  const fallback = { items: FeatureFlag.isFeatureEnabled('ENABLE_WD_OLD_ORDER') ? PERSON_IN_OLD_ORDER : PERSON };
  const config = await VersionedConfigLoader({
    storage: new KovAsyncStorage(),
    versionKey: { featureFlag: 'WIDGETS_PF_VERSION', storage: `WIDGETS_PF_VERSION_${type}` },
    dataKey: { publisher: `home-widgets-pf-${type}`, storage: `WIDGETS_PF_DEFAULT_${type}` },
    fallback,
  });
  const published = (Array.isArray(config.items) ? config.items : [])
    .filter((item) => item?.identifier)
    .map((item) => ({ ...item, identifier: String(item.identifier) })); // some are numbers
  const items = [...new Map(published.map((item) => [item.identifier, item])).values()]; // each widget once
  return items.some(({ identifier }) => binder[identifier]) ? { items } : fallback; // the home is never left empty
}

/** Everything that the customer can have on the home: our widgets for this account, and those that the bank has published. */
export async function loadOffered(): Promise<WidgetRecord[]> {
  const list = KovUser.account ? widgetsFor(KovUser.account) : [];
  if (list !== PERSON) return list;
  const { items } = await fetchWidgetConfig();
  return [...list, ...items.filter(({ identifier }) => !list.some((widget) => widget.identifier === identifier))];
}

/** The bank's own arrangement for this account. */
export async function standardOf(account: AccountRecord): Promise<WidgetRecord[]> {
  const list = widgetsFor(account);
  return list === PERSON ? (await fetchWidgetConfig()).items : list;
}

async function arrangementOf(account: AccountRecord): Promise<WidgetRecord[]> {
  const { widgets, widgetsDefault, preferences } = account;
  const isArranged = modeOf(account) === 'NC' || !widgetsDefault || preferences?.[SIMPLE_HOME];
  return isArranged ? widgets : standardOf(account);
}

/** The widgets on an account's home. The customer's own arrangement has priority over the bank's. */
export async function loadWidgets(account: AccountRecord): Promise<WidgetRecord[]> {
  const locked = getLockedWidgets(account.accountType);
  const list = await arrangementOf(account);
  return list.filter(({ identifier }) => !locked.includes(identifier)).sort((a, b) => a.ordination - b.ordination);
}

/**
 * Adds hidden widgets before the arrangement is stored. If a widget is only hidden because its service is down, it has to come
 * back later.
 */
export async function withLocked(account: AccountRecord, shown: WidgetRecord[]): Promise<WidgetRecord[]> {
  const locked = getLockedWidgets(account.accountType);
  const isHidden = ({ identifier }: WidgetRecord) =>
    locked.includes(identifier) && !shown.some((widget) => widget.identifier === identifier);
  return numbered([...shown, ...(await arrangementOf(account)).filter(isHidden)]);
}
