import { KovError } from '@/core/errors';
import { KovUser } from '@/core/user';
import { getBatch, getQualifiedCustomer, getReleaseSummary } from './operations';

export const NOT_QUALIFIED = 'Sua empresa ainda não pode liberar lotes pelo aplicativo';

export const isQualified = async () => KovUser.isPJ() && (await getQualifiedCustomer()).indicadorAptoLiberacaoEmLote === true;

export async function requireQualified() {
  if (!(await isQualified())) throw new KovError(`${NOT_QUALIFIED}.`, { nothingDone: true });
  return {};
}

/** The batches that are about to be released. If the bank only adds them up, or doesn't say what is signed, they are loaded one by one. */
export async function loadReleaseSummary(numerosLote: number[]) {
  const { lotes = [], ...summary } = await getReleaseSummary({ numerosLote });
  const areComplete = lotes.length > 0 && lotes.every((batch) => batch.numeroLote && batch.valorLancamentos !== undefined);
  const load = async (numeroLote: number) => ({ ...(await getBatch({ numeroLote })).lote, numeroLote });
  return { ...summary, lotes: areComplete ? lotes : await Promise.all(numerosLote.map(load)) };
}
