/*
 * Gates the release: a user who isn't PJ is turned down without asking getQualifiedCustomer, and
 * requireQualified turns a no into an error.
 */
import { KovError } from '@/core/errors';
import { KovUser } from '@/core/user';
import { getQualifiedCustomer } from './operations';

export const NOT_QUALIFIED = 'Sua empresa ainda não pode liberar lotes pelo aplicativo';

export const isQualified = async () => KovUser.isPJ() && (await getQualifiedCustomer()).indicadorAptoLiberacaoEmLote;

export async function requireQualified(): Promise<true> {
  if (!(await isQualified())) throw new KovError(`${NOT_QUALIFIED}.`, { nothingDone: true });
  return true;
}
