import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { listQuotas } from './operations';
import type { Quota, QuotaKey } from './records';

export const findQuotas = async () => (await listQuotas()).listaCota ?? [];
export const useQuotas = () => useAnswer(findQuotas);

export async function findQuota({ codigoGrupo, codigoCota }: QuotaKey): Promise<Quota> {
  const found = (await findQuotas()).find((quota) => quota.codigoGrupo === codigoGrupo && quota.codigoCota === codigoCota);
  if (!found) throw new KovError('Esta cota não está mais entre as suas.', { nothingDone: true });
  return found;
}
export const useQuota = ({ codigoGrupo, codigoCota }: QuotaKey) => useAnswer(findQuota, { codigoGrupo, codigoCota });
