import { BUNDLES, clientText, findBusinessOwner } from '@/core/bundles';
import { isAction } from '@/core/navigation/KovRenderer';
import type { OperationRecord } from '@/core/operations/OperationRecord';
import { findOperation, OperationsDataSource } from '@/core/operations/OperationsDataSource';
import { type NavigationRecord, NavigationTypes } from '@/core/records';

export const findKnownOperation = async (code?: string): Promise<OperationRecord | undefined> =>
  findOperation(await OperationsDataSource.getOperations(), code);

/** If the code isn't in the cached list, the operation may be newer than the list. So read it again once. */
export async function getOperation(code?: string): Promise<OperationRecord | undefined> {
  const known = await findKnownOperation(code);
  if (known) return known;
  await OperationsDataSource.clearOperationServiceCache();
  return findKnownOperation(code);
}

/**
 * The request may come from a message or a link. Only its parameters are used: it must not change what opens or which checks are
 * made.
 */
export async function targetOf(operation: OperationRecord, request: NavigationRecord): Promise<NavigationRecord> {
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
