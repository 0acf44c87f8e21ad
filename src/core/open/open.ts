import { modeOf } from '@/core/accounts';
import {
  afterRules,
  askBundles,
  audiencesOf,
  BASE_BUNDLE,
  BundleManager,
  clientText,
  findBundle,
  findBusinessOwner,
  isOnPhone,
  KovApplicationContext,
  needsOf,
  openOwner,
  tellRefusal,
} from '@/core/bundles';
import { AccessibilityUtil } from '@/core/device';
import { inPilot } from '@/core/features';
import { startingAnew } from '@/core/navigation/anew';
import { navigateAnywhere, tellNotShown } from '@/core/navigation/elsewhere';
import { KovNavigation } from '@/core/navigation/KovNavigation';
import { kit, reportActivity } from '@/core/ports';
import { kindOf, type Navigation, type NavigationRecord, NavigationTypes } from '@/core/records';
import { currentLogin, KovUser } from '@/core/user';

// The way to a screen, from wherever it begins. Each step only calls the next ones:
// 1. `open` takes what a menu, message or link says. It logs in, checks who may use it, and whether the phone is released. For a screen of
//    another bundle, it goes on with step 3.
// 2. The navigation's `navigate` opens a screen of the running bundle. `intercept` checks again, because screens call it without `open`. If
//    the bundle doesn't have the screen, `openElsewhere` finds the one that does.
// 3. `BundleManager.openBundle` brings the bundle's newest code, finds the screen on which it starts, and adds it to the open ones, which
//    `BundleStage` draws above each other.

/**
 * Opens any kind of target: a screen here or in another bundle, a native screen, a link, a journey or an operation. False means
 * that it didn't open; the customer has then already been told why. `explain` replaces the usual message if something breaks.
 */
export function open(
  record: NavigationRecord,
  navigation?: Navigation,
  explain: (failure: Error) => string = () => 'Aconteceu um problema técnico.\nNão foi possível executar essa funcionalidade',
): Promise<boolean> {
  return check(record, navigation).catch((failure) => {
    kit().KovAlert.alert(explain(failure), 'ERROR');
    return false;
  });
}

/** `open` for callers that pass the navigation first. */
export const navigate = (navigation: Navigation, record: NavigationRecord) => open(record, navigation);

/** Checks the login, then the pilots, then the device, before anything opens. */
async function check(asked: NavigationRecord, given?: Navigation): Promise<boolean> {
  const record = AccessibilityUtil.isScreenReaderEnabled() ? forScreenReader(asked) : asked;
  const kind = kindOf(record);
  const needs = kind === NavigationTypes.SCREEN ? await findNeeds(record) : [];
  if (kind === NavigationTypes.OPERATION) return openOperation(record, inFront(given));

  // In safe mode the usual login is down. Customers have their own login there, which `KovUser` doesn't know.
  const isLoggedIn = KovUser.isUserLoggedIn() || record.params?.safeMode === true;
  const needsLogin = record.loginRequired ?? (!isLoggedIn && audiencesOf(record) !== undefined);
  if (needsLogin && !(await logIn(record, given))) return false;

  const bundle = record.targetBundle || KovApplicationContext.currentBundle;
  const screen = { name: kind === NavigationTypes.SCREEN ? (record.target ?? '') : '' };
  const allowed = record.pilot && !inPilot(record.pilot) ? 'pilot' : afterRules(screen, bundle, []);
  if (typeof allowed === 'string') {
    tellRefusal(allowed, bundle);
    return false;
  }

  if (record.checkAuthorization ?? needs.includes('released phone')) {
    const { passGate } = await import('@/core/authorisation');
    if (!(await passGate(inFront(given)?.navigate, () => void open(asked, given)))) return false;
  }
  return show(kind, record, inFront(given));
}

/** Looks up what the operation's code stands for, and opens that. Its record says what that requires. */
export async function openOperation(request: NavigationRecord, navigation?: Navigation): Promise<boolean> {
  const login = currentLogin();
  const { getOperation, targetOf } = await import('./operation');
  const operation = await getOperation(request.target).catch(() => undefined);
  if (!operation) {
    if (!login.isOver) kit().KovAlert.alert('Funcionalidade disponível somente na versão mais atual do app', 'ERROR');
    return false;
  }
  const record = await targetOf(operation, request);
  const opened = await open(record, navigation);
  if (opened) reportActivity({ kind: 'operation', name: operation.opr, screen: record.target });
  return opened;
}

/** The screens of other bundles are only known some time after the start. */
async function findNeeds(record: NavigationRecord) {
  if (!isOnPhone(record)) await askBundles();
  return needsOf(record);
}

/** The sender may name an alternative for screen readers. It keeps every check that either of the two records asks for. */
function forScreenReader({ accessibility, ...record }: NavigationRecord): NavigationRecord {
  if (!accessibility) return record;
  return {
    ...record,
    ...accessibility,
    loginRequired: record.loginRequired || accessibility.loginRequired,
    checkAuthorization: record.checkAuthorization || accessibility.checkAuthorization,
  };
}

async function logIn(record: NavigationRecord, navigation?: Navigation): Promise<boolean> {
  const { LoginEntryResolver } = await import('@/core/operations');
  const { CANCELED, PENDING_NAVIGATION_REPLACED } = LoginEntryResolver.ErrorMessages;
  // Without `audiences`, only the target's own needs count. Customers who don't meet them are told why once they are logged in.
  const { account } = KovUser;
  const welcome = account ? [modeOf(account).toLowerCase() as 'pf'] : (audiencesOf(record) ?? ['pf', 'pj', 'nc', 'aai']);
  const audiences = record.audiences ?? welcome;
  try {
    return await LoginEntryResolver.performLogin({ ...record, audiences }, inFront(navigation) as Navigation);
  } catch (error) {
    if ([CANCELED, PENDING_NAVIGATION_REPLACED].includes((error as Error).message)) return false;
    throw error;
  }
}

/**
 * Uses the caller's navigation only while its screen is in front. Otherwise something would open where the customer can't see it.
 */
const inFront = (navigation?: Navigation & { isFocused?(): boolean }) =>
  navigation && navigation.isFocused?.() !== false ? navigation : KovNavigation.navigation;

async function show(kind: number, record: NavigationRecord, navigation?: Navigation): Promise<boolean> {
  if (kind === NavigationTypes.SCREEN) return showScreen(record, navigation);
  const { openers } = await import('./openers');
  const opened = await openers[kind]?.(record.target ?? '', record, navigation);
  if (opened === undefined) tellNotShown();
  return opened ?? false;
}

async function showScreen(record: NavigationRecord, navigation?: Navigation): Promise<boolean> {
  const { target, targetBundle, opr } = record;
  const params = { ...ownParams(record), currentClient: clientText() };
  const owner = opr && target && (await findBusinessOwner(target));
  if (owner) return openOwner(owner, target, { params }, targetBundle);
  if (targetBundle && targetBundle !== BASE_BUNDLE && !KovApplicationContext.isCurrentBundle(targetBundle)) {
    return BundleManager.openBundle(targetBundle, { params }, target);
  }
  // The bundle is already running, so its `receive` has to be called here.
  const received = findBundle(targetBundle ?? '')?.receive?.(params) ?? params;
  const isAboutSomething = Object.keys(ownParams(record)).length > 0;
  if (target && navigation) return navigateAnywhere(navigation, target, isAboutSomething ? startingAnew(received) : received);
  tellNotShown();
  return false;
}

/** Records also come from servers and messages. Members that could send the stack to another screen are removed. */
function ownParams({ params, screenParams }: NavigationRecord): object {
  const { screen, route, ...own } = params ?? screenParams ?? {};
  if (own.state?.routes) delete own.state;
  return own;
}
