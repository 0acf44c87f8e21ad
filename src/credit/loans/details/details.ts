import { KovError } from '@/core/errors';
import { optional, orFailure } from '@/core/query';
import { isNo, isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import type { ContractKey } from '../../contracts/operations';
import { isOfFamily } from '../../lines/registry';
import { consultRenewalPermission } from '../../renewal/operations';
import {
  consultPaymentOptions,
  consultPendingPayment,
  consultTicket,
  type LoanSlip,
  loadLimitedParcels,
  loadList,
  loadListNC,
} from '../../repayment/operations';
import { standingOf } from '../../repayment/standing';
import { loadMoreDetail, loadToken, StatePayment } from '../operations';

export async function openSlip(key: ContractKey) {
  const slip = await consultTicket(key);
  return slip.codigoLinhaBloqueto ? (slip as LoanSlip) : undefined;
}

export const loadStanding = async (key: ContractKey) =>
  standingOf(await (KovUser.isNaoCorrentista() ? loadListNC : loadList)(key));

export async function loadDetails(key: ContractKey) {
  // Without the details, the loan can still be paid.
  const moreDetails = await optional(loadMoreDetail(key));
  const permission = moreDetails?.indicadorPermitidoCancelamento ?? StatePayment.DEFAULT_STATE_PAYMENT;
  const statePayment = isYes(permission) ? StatePayment.STATE_PAYMENT_NOT_CREDIT : permission.toUpperCase();
  // If loading fails, the slip is requested again when the customer opens it.
  const slip = statePayment === StatePayment.STATE_PAYMENT_CREDIT ? await orFailure(openSlip(key)) : undefined;
  return { ...moreDetails, lacksDetails: !moreDetails, statePayment, slip: slip?.data };
}

/** The ways to pay the loan. It can be paid even if the bank can't tell them, or about open slips and limits. */
export async function loadPayment(key: ContractKey) {
  const [options, pending, limited] = await Promise.all([
    optional(consultPaymentOptions(key)),
    optional(consultPendingPayment(key)),
    optional(loadLimitedParcels(key)),
  ]);
  return { ...pending, ...options, parcelasPagaveis: limited?.parcelasPagaveis };
}
/** An option that the bank doesn't mention is offered too: the next screen tells whether this loan allows it. */
export const isOffered = (indicator?: string) => !isNo(indicator);

export type Payment = Awaited<ReturnType<typeof loadPayment>>;

/** The token is required. If only the permission can't be loaded, the screen works without renewal. */
export async function loadRenewal({ codigoLinhaCredito, ...key }: ContractKey & { codigoLinhaCredito: number }) {
  const token = await loadToken();
  if (!token) throw new KovError('Erro ao obter token de autenticação.');
  const permission = await optional(consultRenewalPermission({ ...key, token }));
  const indicator = permission?.indicadorPermiteRenovacao;
  const isRenewable = isOfFamily({ codigoLinhaCredito }, 'new loan', 'payroll', 'renewal');
  const isAllowed = permission !== undefined && (isRenewable ? isOffered(indicator) : isYes(indicator));
  return { isAllowed, lacksPermission: !permission, codeLine: permission?.codigoLinhaCredito };
}
