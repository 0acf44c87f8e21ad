import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { useCurrent } from '@/journeys/tracker/useCurrent';
import { listQuotas } from './operations';
import type { Quota, QuotaKey } from './records';

const CONSORTIUM = ['credit', 'consortium'];

export const useConsortium = <T>(key: unknown[], load: () => Promise<T>) => useCurrent([...CONSORTIUM, ...key], load);

/** Call this after a quota or a payment has changed, so that the screens below are up to date. */
export const refreshConsortium = () => queryClient.invalidateQueries({ queryKey: CONSORTIUM });

export const findQuotas = async () => (await listQuotas()).listaCota ?? [];
export const useQuotas = () => useConsortium(['quotas'], findQuotas);

export async function findQuota({ codigoGrupo, codigoCota }: QuotaKey): Promise<Quota> {
  const found = (await findQuotas()).find((quota) => quota.codigoGrupo === codigoGrupo && quota.codigoCota === codigoCota);
  if (!found) throw new KovError('Esta cota não está mais entre as suas.');
  return found;
}
export const useQuota = (key: QuotaKey) => useConsortium(['quota', key.codigoGrupo, key.codigoCota], () => findQuota(key));
