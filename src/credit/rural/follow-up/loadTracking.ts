import { KovError } from '@/core/errors';
import { completed } from '@/core/request';
import { KovUser } from '@/core/user';
import { ALL_ACTIVITIES, requestLoansList, requestTracking } from '../operations';
import type { Tracking } from '../records';
import { FAILURE } from '../requests';

/** A proposal's progress. Only the list is sure to tell its number and state, which decide what the customer can do next. */
export async function loadTracking(key: Pick<Tracking, 'numeroUnicoOperacao'>): Promise<Tracking> {
  const tracking = await requestTracking(key);
  if (tracking.numeroProposta && tracking.codigoEstadoProposta) return { ...key, ...tracking } as Tracking;
  const all = await requestLoansList({ codigoCliente: KovUser.mci, codigoAtividade: ALL_ACTIVITIES });
  const listed = all.find(({ numeroUnicoOperacao }) => numeroUnicoOperacao === key.numeroUnicoOperacao);
  if (!listed) throw new KovError(FAILURE);
  return completed(tracking, listed);
}
