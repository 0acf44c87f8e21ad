import type { Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { run } from '@/journeys/task/run';
import { needsClauses } from '../authorisation/clauses';
import type { Adhesion } from '../authorisation/operations';
import type { CreditLine } from '../lines/line';
import { trackingOf } from '../shared/events';

export const RAISE_LIMIT = 'AUMENTAR LIMITE';

export interface TransferParams {
  creditLine: CreditLine;
  /** The next screen once the limit has been raised. Defaults to the previous one. */
  nextScreen?: 'CdcModalitiesAmountLoan';
  /** The seller who sent the customer, for that screen. */
  cnpj?: string;
}

export const takesLimit = (line: CreditLine) =>
  isYes(line.indicadorTransferenciaAutomaticoAutorizado) && (line.valorLimiteRotativo ?? 0) > 0;

/** Opened from contracting. Customers who haven't agreed to the general terms do so first. */
export async function openLimitTransfer(
  creditLine: CreditLine,
  adhesion: () => Promise<Adhesion>,
  navigation: Navigation,
  flow?: string,
) {
  const status = await run(adhesion);
  if (!status) return;
  const params = { creditLine, ...trackingOf(creditLine.codigoLinhaCredito) };
  const nextScreen = 'CentralCreditAccountHolderLimitTransfer';
  if (needsClauses(status)) navigation.navigate('CentralCreditAccountHolderGeneralClauses', { ...params, flow, nextScreen });
  else navigation.navigate(nextScreen, params);
}
