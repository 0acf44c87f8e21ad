import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { totalChange } from '@/journeys/order/totalChange';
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

/** If the answer to a payment gets lost, the quota shows whether exactly this amount, in reais, has been added to what was paid. */
export const paidInto = (quota: QuotaKey, amount: number) =>
  totalChange(async () => Money.cents((await findQuota(quota)).valorPago), Money.cents(amount), {});
