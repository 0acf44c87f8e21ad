/*
 * Turns a pending operation into the navigation record that opens it. A screen gets its target,
 * parameters and the customer's account as text, while a journey gets its four journey fields and
 * an empty account. Both ask for a login and carry no pilot, and an unknown type throws.
 */
import type { AccountPF } from '@/core/accounts';
import { journeyRecord, type NavigationRecord, NavigationTypes, type TargetAccount } from '@/core/records';

export const PONavigationType = { Screen: 'Screen', Ostrel: 'Ostrel' } as const;

/** Where a pending operation should take the customer. */
export interface PendingNavigation {
  type: string;
  checkAuthorization?: boolean;
  target?: string;
  targetBundle?: string;
  params?: Record<string, any>;
  partnerName?: string;
  serviceName?: string;
  entryPoint?: string;
  requestParams?: object;
}

/** Joint accounts have several holders. Without `holder`, it is the one of the stored account. */
export function formatTargetAccount(account: AccountPF, holder?: string | number): TargetAccount {
  // Branch 1234 with digit 5 becomes `1234-5`. A holder of 0 is kept, because `??` falls back only
  // on null or undefined.
  const { branch, branch_digit, number, number_digit } = account;
  return { branch: `${branch}-${branch_digit}`, number: `${number}-${number_digit}`, holder: holder ?? account.holder };
}

export function getNavObjectFromParams(
  pending: PendingNavigation,
  { accountPF }: { accountPF: AccountPF },
  holder?: string | number,
): NavigationRecord {
  const { type, checkAuthorization, target, targetBundle, params } = pending;
  const always = { pilot: '', loginRequired: true, checkAuthorization };
  if (type === PONavigationType.Screen) {
    const targetAccount = formatTargetAccount(accountPF, holder);
    return { ...always, type: NavigationTypes.SCREEN, target, targetBundle, params, targetAccount };
  }
  if (type === PONavigationType.Ostrel) {
    const { partnerName, serviceName, entryPoint, requestParams } = pending;
    const journey = { partnerName, serviceName, entryPoint, requestParams };
    // `targetAccount` comes last, so that it wins over one from `journeyRecord`.
    return { ...always, ...journeyRecord(journey), targetAccount: '' };
  }
  throw new Error('invalid navigation type');
}
