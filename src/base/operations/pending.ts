import { AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { track } from '@/core/analytics';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { OPR_CODES } from '@/core/operations';
import { KovRNLoginManager } from '@/core/shell';
import { readParameters } from '@/core/text';
import { customerKey, KovUser } from '@/core/user';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { checking } from './checking';
import { type OperationParams, ReactNavigationController } from './ReactNavigationController';

// Operations that the customer started before the login, and that continue after it.

const OURS = 'ADDRESSED_TO_REACT_PENDING_OPERATION';

/**
 * Anybody can write a link, and what it opens waits here too. So screens only get names of things from outside, and ask the bank for
 * everything else that they show.
 */
const NAMES = [
  // What opens.
  ...['opr', 'smartLink', 'origemLink', 'partner', 'partnerName', 'serviceName', 'entryPoint', 'versionFlow'],
  // What it's about.
  ...['qrcode', 'identificador', 'idSolicitacao', 'codigoBarraCapturado', 'paymentID', 'solicitationNumber'],
  ...['cardAccountNumber', 'codeLine', 'codigoFundo', 'codigoConvite', 'numero', 'numeroSequencial'],
  // What the phone's voice assistant has heard.
  'params',
];

const onlyNames = (operation: object): PendingOperation =>
  Object.fromEntries(Object.entries(operation).filter(([name, value]) => NAMES.includes(name) && typeof value !== 'object'));

/** Continues an operation that is waiting in the shell for the current account or, before a login, for no particular account. */
export function executePendingOperation(navigation: Navigation): void {
  const account = KovUser.account && accounts.normalizeAccount(KovUser.account);

  KovRNLoginManager.checkAndExecutePendingOperationForAccount({ ...account, logged: Boolean(account) }, async (kind, params) => {
    if (kind !== OURS) return; // all other kinds are handled by the shell
    KovRNLoginManager.cleanPendingOperation();
    const isInSafeMode = !KovUser.isUserLoggedIn() && customerKey() !== '';
    if (isInSafeMode) return KovAlert.alert('Por enquanto não é possível abrir links. Tente de novo em instantes.');
    // Before the login, the operation may open one, which has to take presses.
    checking.setState({ isCheckingOperation: KovUser.isUserLoggedIn() });
    try {
      const operation = onlyNames(readParameters(params));
      if (await goOn(operation, navigation)) checking.setState({ opened: { opr: '', ...operation } });
    } catch (error) {
      track({ category: OURS, action: 'executePendingOperation', name: (error as Error).message });
    } finally {
      checking.setState({ isCheckingOperation: false });
    }
  });
}

interface PendingOperation extends OperationParams {
  opr?: string;
  codigoBarraCapturado?: string;
}

/** The screen receives the whole operation. It may have to tell the phone's voice assistant that it is done. */
const goOn = (operation: PendingOperation, navigation: Navigation) =>
  modeOf(KovUser.account) === 'PJ'
    ? proceedWithPendingOperationNavigationPJ(operation, navigation)
    : ReactNavigationController.resolveNavigation(operation.opr ?? '', navigation, operation);

const ONLY_PERSONS = 'Pagamento disponível somente em conta PF. Em breve à disposição para conta PJ.';

/** Companies have other payment screens than persons. */
export async function proceedWithPendingOperationNavigationPJ(operation: PendingOperation, navigation: Navigation) {
  const { opr = '', codigoBarraCapturado, onPaymentError } = operation;
  if (opr === OPR_CODES.pdfReader || opr === OPR_CODES.payment) {
    const target = 'tela/Pagamentos/descobreTipoDePagamentoApartirDoCodigo';
    return open({ type: NavigationTypes.RENDER, target, params: { codigoBarraCapturado } }, navigation);
  }
  if (opr.toLowerCase() === OPR_CODES.pg) {
    onPaymentError?.(ONLY_PERSONS);
    KovAlert.alert(ONLY_PERSONS);
    return false;
  }
  return ReactNavigationController.resolveNavigation(opr, navigation, operation);
}
