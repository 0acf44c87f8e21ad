import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { textOf } from './kinds';
import { type KeyRecord, listClientKeys } from './operations';
import { STATUS_NAME, type StateName } from './states';
import { inState, stateOf } from './status';

/** Nothing is kept for the next screen: an old "none" would offer a registration to somebody who has just made one. */
export const useKeysQuery = <T>(name: unknown[], queryFn: () => Promise<T>) =>
  useQuery({ queryKey: ['pix keys', ...name], queryFn, gcTime: 0 }, queryClient);

/** Every open screen that shows keys asks again. */
export const keysChanged = () => void queryClient.invalidateQueries({ queryKey: ['pix keys'] });

interface ClientKeys {
  keys: KeyRecord[];
  /** The customer's CPF or CNPJ. */
  document?: number;
}

/** This page and all that follow, one after the other. */
export async function requestKeyList(numeroChamado = 1): Promise<ClientKeys> {
  const page = await listClientKeys({ numeroChamado });
  const { quantidadeRegistro = 0, listaContaTransacaoNegocio = [], numeroContribuinteSecretariaReceitaFederal: document } = page;
  if (quantidadeRegistro <= 0) return { keys: [], document };
  const rest = page.indicadorContinuarPesquisa === 'S' ? (await requestKeyList(numeroChamado + 1)).keys : [];
  return { keys: [...listaContaTransacaoNegocio, ...rest], document };
}

/** The directory's own record of a key, which may be known only by its text so far. */
export async function findKey(key: KeyRecord): Promise<KeyRecord | undefined> {
  const sequence = key.codigoSequencialContaTransacaoNegocio;
  return (await requestKeyList()).keys.findLast((each) =>
    sequence === undefined ? textOf(each) === textOf(key) : each.codigoSequencialContaTransacaoNegocio === sequence,
  );
}

/** Actions only say that they are done: the list tells what has become of the key. While it can't, `expected` holds. */
export async function keyAfter(key: KeyRecord, expected: StateName): Promise<KeyRecord> {
  const listed = await findKey(key).catch(() => undefined);
  return listed && stateOf(listed) !== stateOf(key) ? listed : inState(key, STATUS_NAME[expected]);
}

/** In every state. */
export const useClientKeys = () => useKeysQuery(['all'], () => requestKeyList());
