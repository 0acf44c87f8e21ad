import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { getQualifiedCustomer } from './operations';

/** First part of all query keys that a signature makes outdated. */
export const BATCHES = 'batches';

export const reloadBatches = () => queryClient.invalidateQueries({ queryKey: [BATCHES] });

export const NOT_QUALIFIED = 'Sua empresa ainda não pode liberar lotes pelo aplicativo';

export const isQualified = async () => KovUser.isPJ() && (await getQualifiedCustomer()).indicadorAptoLiberacaoEmLote === true;

export async function requireQualified() {
  if (!(await isQualified())) throw new KovError(`${NOT_QUALIFIED}.`);
  return {};
}
