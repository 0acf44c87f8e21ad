/*
 * Builds the list of shortcuts that are offered along with the login, and holds several of their
 * actions. findShortcuts asks the phone for its bundles and unread messages and then filters a
 * fixed list. Pix, QR code and bill shortcuts prepare an operation and then call logIn, while the
 * others open a screen or a journey without it.
 */
import { type AccountMode, type AccountRecord, AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { BUNDLES } from '@/core/bundles';
import { KovNavigation, type ScreenName } from '@/core/navigation';
import { open } from '@/core/open';
import { OPR_CODES } from '@/core/operations';
import { journeyOpener } from '@/core/ports';
import { journeyRecord } from '@/core/records';
import { KovRNNotificationManager, KovRNPlatform, NativeShell } from '@/core/shell';
import { PreferencesPersistenceAS } from '@/core/storage';
import { showToast } from '@/design-system/components/overlay/showToast';
import { awaitReply } from '@/journeys/flow/reply';
import { openScreen } from '../flow/other-screens';
import { leaveOperation } from './leaveOperation';
import { openPix, openPixQrCode } from './pix';

/**
 * What a shortcut shows and does. findShortcuts passes leadsTo and modes on without applying them,
 * so they are conditions for whoever shows the list.
 */
export interface Shortcut {
  label: string;
  iconName: string;
  /** Shows a mark for unread news. */
  hasNews?: boolean;
  /** Only customers who can use this screen get the shortcut. */
  leadsTo?: ScreenName;
  /** The kinds of accounts that it is for. Without it, all. */
  modes?: AccountMode[];
  /** `logIn` starts the login of the current account, `show` selects another one. */
  open(account: AccountRecord, logIn: () => void, show: (account: AccountRecord) => void): void;
}

/** The shortcuts that this phone can offer, depending on its installed bundles. */
export async function findShortcuts(): Promise<Shortcut[]> {
  // A failed lookup counts as no bundles: Pix and QR Code disappear, but the other shortcuts
  // remain.
  const installed = await NativeShell.installedBundles().catch(() => []);
  const hasNews = await hasNewMessages();
  const pix = { isThere: installed.some(({ name }) => name === BUNDLES.PIX), leadsTo: 'QRCode' } as const;
  // isThere is a condition for this function alone; the returned type doesn't mention it.
  const all: (Shortcut & { isThere?: boolean })[] = [
    { ...pix, label: 'Pix', iconName: 'fin-pix', open: (_, logIn) => void openPix(logIn) },
    { ...pix, label: 'QR Code', iconName: 'qr-code', open: (_, logIn) => openPixQrCode(logIn) },
    { label: 'Pagar conta', iconName: 'barcode', leadsTo: 'PaymentCentral', open: (_, logIn) => openBillCapture(logIn) },
    { label: 'Pagar ou receber', iconName: 'pagar-receber', leadsTo: 'PayOrReceiveInitial', open: openPayOrReceive },
    {
      label: 'Mensagens',
      iconName: 'ui-chat',
      hasNews,
      // show becomes the backAction, through which the account selector can hand back the chosen
      // account.
      open: (account, _, show) => void openMessages(account, show),
    },
    {
      label: 'Senhas',
      iconName: 'key-2',
      modes: ['PF', 'NC'],
      open: () => openScreen('PasswordCentralAccess'),
    },
    { label: 'Segurança', iconName: 'ui-lock', isThere: journeyOpener() !== undefined, open: openSecurityCentre },
  ];
  // An entry without isThere counts as there.
  return all.filter(({ isThere = true }) => isThere);
}

/** Also false if the phone doesn't answer. */
const hasNewMessages = () =>
  new Promise<boolean>((resolve) => {
    // An error, or an answer other than true, means no news. If the call itself throws, the
    // promise rejects and the catch below turns that into false too.
    KovRNNotificationManager.showNotificationBadge((error, shown) => resolve(!error && shown === true));
  }).catch(() => false);

/** Scans a bill before the login. The home opens it afterwards. */
function openBillCapture(logIn: () => void) {
  // Runs once the reader replies with a bar code. The operation must be pending before logIn
  // starts.
  function onCode(codigoBarraCapturado: string) {
    leaveOperation({ opr: OPR_CODES.payment, codigoBarraCapturado });
    logIn();
    // At the bottom it would hide the next screen's buttons.
    showToast({ message: 'Conta lida. Entre para pagar.', status: 'success', position: 'top' });
  }
  // Nothing is left pending until a code arrives, so going back from the reader has no effect on a
  // later login.
  openScreen('PaymentBeforeLogin', { reader: awaitReply(onCode) });
}

const openPayOrReceive = (selectedAccount: AccountRecord) =>
  openScreen('PayOrReceiveInitial', {
    presentModal: true,
    selectedClient: accounts.findClientForAccount(selectedAccount),
    selectedAccount,
  });

/**
 * With several accounts a selector opens first, and only there do account and backAction matter.
 */
export async function openMessages(account?: AccountRecord, backAction?: (chosen: AccountRecord) => void) {
  const accountList = accounts.getAllAccounts();
  if (accountList.length > 1)
    return openScreen('MessageCenterAccountSelector', { account, accountList, backAction, presentModal: true });
  const categoryPresentationMode = await PreferencesPersistenceAS.getMessageCategoriesPresentationMode();
  // Reached with at most one account. The stored one is used, because the parameter may be left
  // out.
  openScreen('MessageCenter', { account: accountList[0], singleAccountMode: true, categoryPresentationMode, presentModal: true });
}

function openSecurityCentre(account: AccountRecord) {
  // Companies have a centre of their own. Its name also forms the entry point, such as
  // tela-central-seguranca-pj.
  const centre = modeOf(account) === 'PJ' ? 'central-seguranca-pj' : 'central-seguranca';
  const journey = {
    partnerName: 'seguranca',
    serviceName: centre,
    entryPoint: `tela-${centre}`,
    requestParams: { isLoggedIn: 'false', platform: KovRNPlatform.getPlatform() },
  };
  void open(journeyRecord(journey), KovNavigation.navigation);
}
