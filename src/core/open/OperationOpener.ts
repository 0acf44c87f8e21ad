import { BUNDLES, clientText, findBusinessOwner } from '@/core/bundles';
import { type Navigation, type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { isAction } from '@/core/navigation/KovRenderer';
import type { OperationRecord } from '@/core/operations/OperationRecord';
import { findOperation, OperationsDataSource } from '@/core/operations/OperationsDataSource';
import { kit, reportActivity } from '@/core/ports';
import { currentLogin } from '@/core/user';
import { open } from './open';

export const OperationOpener = {
  Types: NavigationTypes,
  /** Opens records of every kind. */
  navigate: open,

  /** Looks up what the operation's code stands for, and opens that. */
  async _openOperation(request: NavigationRecord, navigation?: Navigation): Promise<boolean> {
    const login = currentLogin();
    const operation = await OperationOpener._getOperation(request.target).catch(() => undefined);
    if (!operation) {
      if (!login.isOver) kit().KovAlert.alert('Funcionalidade disponível somente na versão mais atual do app', 'ERROR');
      return false;
    }
    const record = await targetOf(operation, request);
    const opened = await open(record, navigation);
    if (opened) reportActivity({ kind: 'operation', name: operation.opr, screen: record.target });
    return opened;
  },

  /** If the code isn't in the cached list, the operation may be newer than the list. So read it again once. */
  async _getOperation(code?: string): Promise<OperationRecord | undefined> {
    const known = await OperationOpener._findOperation(code);
    if (known) return known;
    await OperationsDataSource.clearOperationServiceCache();
    return OperationOpener._findOperation(code);
  },

  async _findOperation(code?: string): Promise<OperationRecord | undefined> {
    return findOperation(await OperationsDataSource.getOperations(), code);
  },
};

/**
 * The request may come from a message or a link. Only its parameters are used: it must not change what opens or which checks are
 * made.
 */
async function targetOf(operation: OperationRecord, request: NavigationRecord): Promise<NavigationRecord> {
  const { opr, rn, target, targetBundle, loginRequired, checkAuthorization } = operation;
  const isCheckout = opr === 'PG' && targetBundle === BUNDLES.LOGIN;
  const isNative = !rn && isAction(target);
  // The screens of business bundles say themselves whether they need a released phone.
  const hasOwnRule = !isNative && (await findBusinessOwner(target)) !== undefined;
  return {
    ...request,
    ...(isNative && { params: paramsForNative(target, request) }),
    opr,
    type: isNative ? NavigationTypes.RENDER : NavigationTypes.SCREEN,
    target: isCheckout ? 'PayOrReceiveCheckout' : target,
    targetBundle,
    loginRequired,
    checkAuthorization: checkAuthorization ?? (hasOwnRule ? undefined : true),
  };
}

/** Our own screens learn who the customer is when they open. Native ones have to be told, and can't receive functions. */
function paramsForNative(screen: string, { params, screenParams }: NavigationRecord): object {
  const own = Object.entries(params ?? screenParams ?? {}).filter(([, value]) => typeof value !== 'function');
  return { ...Object.fromEntries(own), screen, currentClient: clientText() };
}
