// What this customer and phone may do in the checkout.

import { KovAccountType } from '@/core/accounts';
import { alertWithoutConsult } from '@/core/authorisation/gate';
import { openNativeRelease } from '@/core/authorisation/release';
import { askStatus, isAuthorized, isUnsettled, isWithoutConsult } from '@/core/authorisation/status';
import { missingNeed } from '@/core/bundles';
import { DeviceUtils } from '@/core/device/DeviceUtils';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { PAYMENT_TYPE, PILOTS } from '../shared/codes';
import { offeredKinds, type Payer } from './kinds';
import type { Solicitation } from './operations';

/** In a company's list, the checkout's pilots are addresses, and may be in upper or lower case. */
const isInPilot = (name: string) =>
  (KovUser.account?.pilotList ?? []).some((pilot) => {
    const listed = typeof pilot === 'string' ? pilot : KovUser.isPJ() ? pilot.textoUrlPadrao : pilot.desc;
    return listed?.toUpperCase() === name;
  });

export const currentPayer = (): Payer => ({
  hasAccount: !missingNeed({ target: 'DebitPaymentSummary' }),
  mayBorrow: !missingNeed({ target: 'FinancedPaymentSummary' }),
  mayUseOtherCard: isInPilot(PILOTS.OTHER_CARD),
});

/** Not every charge that can be paid with a card of this bank also accepts those of other banks. */
export const takesOtherCards = (request: Solicitation) =>
  offeredKinds(request, currentPayer()).includes(PAYMENT_TYPE.CARTAO_TERCEIROS);

const LOCKED_TYPES: unknown[] = [KovAccountType.PADRAO, KovAccountType.SIMPLARA];

/** Phones that haven't been released can't even see the charge. */
export const shouldRenderDeviceLockedScreen = () => LOCKED_TYPES.includes(KovUser.currentClient?.accountType) && !isAuthorized();

export const QUARANTINE_ERROR_MESSAGE =
  'Que pena! Para realizar pagamentos com Kov Pay, seu dispositivo precisa estar liberado para transações financeiras.';

/**
 * Stricter than the usual check: a recently released phone can't pay here. If the result is false, the customer has been told,
 * and sent to release the phone if that helps.
 */
export async function mayPay(): Promise<boolean> {
  if (isUnsettled() && !(await run(askStatus))) return false;
  if (DeviceUtils.isAuthorizedDevice()) return true;
  if (isWithoutConsult()) {
    // The phone may well have been released, so don't send the customer to release it.
    alertWithoutConsult();
    return false;
  }
  void ask({ icon: 'locked-device', title: 'Ops...', text: QUARANTINE_ERROR_MESSAGE, yes: 'OK' }).then(openNativeRelease);
  return false;
}
