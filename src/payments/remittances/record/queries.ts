import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { getQualifiedCustomer } from './operations';

/** Begins the key of all that a signature makes stale, in the release and in the batch control. */
export const BATCHES = 'batches';

export const reloadBatches = () => queryClient.invalidateQueries({ queryKey: [BATCHES] });

export const NOT_QUALIFIED = 'Sua empresa ainda não pode liberar lotes pelo aplicativo';

export const isQualified = async () => KovUser.isPJ() && (await getQualifiedCustomer()).indicadorAptoLiberacaoEmLote === true;

export async function requireQualified() {
  if (!(await isQualified())) throw new KovError(`${NOT_QUALIFIED}.`);
  return {};
}
