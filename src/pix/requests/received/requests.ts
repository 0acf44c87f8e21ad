import { DateUtil } from '@/core/date';
import { findInPages, type Page } from '@/core/query';
import { capitalizeWithExceptions, isYes, Money, readFlag } from '@/core/text';
import { KovUser } from '@/core/user';
import { defineRecords } from '@/journeys/lists/records';
import { type Detail, fact } from '@/journeys/pages/Details';
import { findCodeOfCharge } from '../../charges/codeOfCharge';
import { showValue } from '../../charges/facts';
import { DATES } from '../../shared/tables';
import { getRequestsReceived, NO_DUE_DATE, type ReceivedRequest, STILL_OPEN } from '../operations';

/** If a later answer leaves out whether it continues, the previous answer's value applies. */
async function loadPage(last?: number): Promise<Page<ReceivedRequest, number>> {
  const page = await getRequestsReceived({ codigoEstadoSolicitacao: STILL_OPEN, numeroUltimaSolicitacaoPagador: last ?? 0 });
  const goesOn = readFlag(page.indicadorContinuidadePesquisa) ?? last !== undefined;
  return {
    records: (page.listaSolicitacaoPagador ?? []).filter(
      (request) => !isOwn(request) && verifyExpirationDate(request, KovUser.serverNow()),
    ),
    next: goesOn ? page.numeroUltimaSolicitacaoPagador || last || 0 : undefined,
  };
}

export const receivedRequests = defineRecords<ReceivedRequest, void, number>({
  idOf: (request) => String(request.codigoIdentificadorSolicitacao),
  loadPage: (_, last) => loadPage(last),
});

/**
 * Finds a dependant's request by its code. Links may contain any code, so the bank's list has to confirm that the request exists
 * and who sent it.
 */
export async function findDependentsRequest({ qrcode }: { qrcode: string }): Promise<ReceivedRequest | null> {
  if (!qrcode) return null;
  const found = await findInPages(loadPage, async ({ records }) => {
    for (const request of records.filter(isRequestByDependent)) {
      if ((await findCodeOfCharge(request.codigoIdentificadorSolicitacao)) === qrcode) return request;
    }
  });
  return found ?? null;
}

const isOwn = ({ codigoClienteSolicitante: issuer }: ReceivedRequest) => Number(KovUser.mci) === issuer;

export const isRequestByDependent = (request: ReceivedRequest) => isYes(request.indicadorSolicitacaoDependente);

/** Without a time, the charge is valid until the end of the last day. */
export const verifyExpirationDate = (
  { timestampExpiracao: moment, dataFimVigenciaSolicitacao: lastDay }: ReceivedRequest,
  now: Date,
) => !DateUtil.isAfter(now, moment || lastDay, moment ? DATES.TIMESTAMP : DATES.BASE_DATE);

/** For example "15/03 14h30". The year is only added if it isn't the current one. */
export function formatExpirationDate(request: ReceivedRequest, now: Date): string {
  const { timestampExpiracao: moment, dataFimVigenciaSolicitacao: lastDay } = request;
  const day = lastDay.startsWith(String(now.getFullYear())) ? 'DD/MM' : DATES.DATE;
  if (!moment) return `${DateUtil.format(lastDay, day)} 23h59`;
  return DateUtil.format(moment, `${day} HH:mm`).replace(':', 'h');
}

export function datesOf(request: ReceivedRequest, now: Date): Detail[] {
  const { dataVencimentoSolicitacao: due, timestampExpiracao, dataFimVigenciaSolicitacao } = request;
  return [
    ...fact('Vencimento', due !== NO_DUE_DATE && due && DateUtil.format(due)),
    ...fact('Pode ser pago até', (timestampExpiracao || dataFimVigenciaSolicitacao) && formatExpirationDate(request, now)),
  ];
}

export const issuerOf = (request: ReceivedRequest) => capitalizeWithExceptions(request.nomeSolicitante);

export const writeAmount = ({ valorSolicitacao }: ReceivedRequest) => showValue(Money.cents(valorSolicitacao));
