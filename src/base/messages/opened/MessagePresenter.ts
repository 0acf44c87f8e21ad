import { forAccount } from '@/base/operations/forAccount';
import { executePendingOperation } from '@/base/operations/pending';
import { ReactNavigationController } from '@/base/operations/ReactNavigationController';
import type { AccountRecord } from '@/core/accounts';
import { FeatureFlag } from '@/core/features';
import { type Navigation, NavigationTypes, unchecked } from '@/core/navigation';
import { open } from '@/core/open';
import { LoginEntryResolver } from '@/core/operations';
import { readRecord } from '@/core/publisher';
import { KovRNLoginManager, KovRNNotificationManager, KovRNPlatform } from '@/core/shell';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { InboxMessage } from '../inbox/InboxMessage';
import { MessagesDataSource } from '../inbox/MessagesDataSource';
import { TemplateParamsDecoder } from './templates';

export const MESSAGE_TYPE = { MENSAGEM_GERENTE: 7 } as const;

/** Opens whatever a message is about. `account` is the one that received it. */
export const MessagePresenter = {
  /** For a message that the customer has pressed. It then counts as read. */
  async presentTemplateNotification(message: InboxMessage, navigation: Navigation, account: AccountRecord): Promise<void> {
    if (!message.lida) void MessagesDataSource.markAsReadSelectedMessages([message.codigoDoPush]).catch(() => {});
    const { opr, detailed, ...params } = readRecord(message.operacaoReact) ?? {};
    const templateParams = TemplateParamsDecoder.decode(message);
    const hasOwnScreen = templateParams || (opr && isYes(detailed));
    if (!hasOwnScreen) return MessagePresenter.presentReactOperation(message, navigation, account);
    // Messages that should be read first are never opened directly. If their screens are switched off, the list is all there is.
    if (!FeatureFlag.isFeatureEnabledRuleException('VIEW_NEW_PUSH')) return;
    const target = templateParams ? 'MessageTemplateScreen' : 'MessageDetail';
    const shown = { ...params, message, templateParams, account };
    const isOpen = navigation.getState().routes.some(({ name }) => name.includes(target));
    if (isOpen) unchecked(navigation).replace(target, shown);
    else await open({ type: NavigationTypes.SCREEN, target, params: shown }, navigation);
  },

  /** Opens the message's operation or, if it has none, its web page. */
  async presentReactOperation(message: InboxMessage, navigation: Navigation, account: AccountRecord): Promise<void> {
    if (KovUser.account && KovUser.account.idAccount !== account.idAccount) {
      return KovAlert.description('Esta mensagem é de outra conta. Para continuar, entre com ela.');
    }
    const { opr, detailed: _, ...params } = readRecord(message.operacaoReact) ?? {};
    const operation = opr && (await ReactNavigationController.getOperation(String(opr)));
    if (operation) {
      await ReactNavigationController.navigateCheckingAuthorization(operation, navigation, { ...params, message }, account);
    } else if (message.urlCentralizador) {
      await presentRenderedScreen(message, navigation, account);
    } else if (opr) {
      ReactNavigationController.showNoOperationAlert();
    } else {
      tellNotShown();
    }
  },
};

const tellNotShown = () => KovAlert.description('Não foi possível apresentar a mensagem...', 'Ops...');

/** The phone knows the page's address, so it only needs to know which message it is. */
async function presentRenderedScreen(message: InboxMessage, navigation: Navigation, account: AccountRecord) {
  const isFromManager = Number(message.codigoTipoNotificacao) === MESSAGE_TYPE.MENSAGEM_GERENTE;
  if (isFromManager && KovRNPlatform.getPlatform() === 'android') await goToAccountManagerChat(navigation, account);
  else await KovRNNotificationManager.openNotification(message.codigoDoPush).catch(tellNotShown);
}

/** The chat with the account manager is native and needs a login. */
async function goToAccountManagerChat(navigation: Navigation, account: AccountRecord) {
  const login = { type: NavigationTypes.NATIVE_SCREEN, ...forAccount(account) };
  const isLoggedIn = await LoginEntryResolver.performLogin(login, navigation).catch(() => false); // the customer has closed the login
  if (!isLoggedIn) return;
  KovRNLoginManager.setPendingOperation('FALE_COM_GERENTE', {}, 'OPEN_NATIVE_SCREEN', true);
  executePendingOperation(navigation);
}
