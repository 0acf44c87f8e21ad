import { track } from '@/core/analytics';
import { AuthorizedBundleNavigation } from '@/core/authorisation';
import { KovBundleNavigation } from '@/core/bundles';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { FeatureFlag } from '@/core/features';
import { type Navigation, NavigationTypes, type ScreenName, screenRecord } from '@/core/navigation';
import { OperationOpener, open } from '@/core/open';
import type { OperationRecord } from '@/core/operations';
import { KovUser } from '@/core/user';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { forAccount } from './forAccount';

export interface OperationParams {
  /** The message that contains the operation. */
  message?: { codigoTipoNotificacao?: number | string };
  /** Called with the reason if a payment can't be made. */
  onPaymentError?(text: string): void;
  [more: string]: unknown;
}

/** What these screens are about is only in the bank's message. Links and everything else that leads to them open the messages instead. */
const TOLD_BY_MESSAGES: string[] = [
  'SecurityPushAlert',
  'ReversePushQuestion',
  'ReversePushQuestionPJ',
  'LoanDetails',
  'InsuranceHistoryScreen',
] satisfies ScreenName[];

/** Opens what an operation's code stands for. The code can come from the shell, a message or a shortcut of the login. */
export const ReactNavigationController = {
  /** False if the operation doesn't exist or couldn't be opened. In the latter case the customer has been told. */
  async resolveNavigation(code: string, navigation: Navigation, params?: OperationParams): Promise<boolean> {
    const operation = await ReactNavigationController.getOperation(code);
    return operation !== undefined && ReactNavigationController.navigateCheckingAuthorization(operation, navigation, params);
  },

  /** Without an account, it is for whoever is logged in. */
  navigateCheckingAuthorization(
    { opr, target, checkAuthorization }: OperationRecord,
    navigation: Navigation,
    params: OperationParams = {},
    account = KovUser.account,
  ): Promise<boolean> {
    const { message, onPaymentError, ...own } = params;
    if (!message && TOLD_BY_MESSAGES.includes(target)) return open(screenRecord('MessageCenter'), navigation);
    if (checkAuthorization !== false && !AuthorizedBundleNavigation.isAuthorized()) tellWaiting(params);
    if (FeatureFlag.isFeatureEnabledRuleException('DEEPLINK_RST_STACK')) KovBundleNavigation.goBackToLoginBundle();
    const type = message?.codigoTipoNotificacao;
    const opened = type === undefined ? own : { ...own, codigoTipoNotificacao: String(type) };
    const hears = typeof onPaymentError === 'function' && { onPaymentError }; // the payment can still fail on its screen
    const record = { type: NavigationTypes.OPERATION, target: opr, params: { ...opened, ...hears } };
    return open({ ...record, ...(account && forAccount(account)) }, navigation);
  },

  /** If the code isn't in the cached list, the operation may be newer than the list. */
  async getOperation(code: string): Promise<OperationRecord | undefined> {
    const known = await OperationOpener._findOperation(code).catch(() => undefined);
    const operation = known ?? (await OperationOpener._getOperation(code).catch(() => undefined));
    const outcome = known ? 'SUCESS' : operation ? 'SUCCESS_ON_RETRY' : 'FAILURE';
    track({ category: 'ReactNavigationController', action: outcome, name: code });
    return operation;
  },

  showNoOperationAlert: () => KovAlert.alert('Funcionalidade disponível somente na versão mais atual do app'),
};

/** The customer has to release this phone first. So tell the caller that the payment won't happen now. */
function tellWaiting({ onPaymentError }: OperationParams) {
  EventBus.publish(LIRRA_CONSTANTS.FETCHING_DATA_COMPLETED, {});
  if (typeof onPaymentError === 'function') onPaymentError('Dispositivo não autorizado'); // it may come from a message, so it can be anything
}
