import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { type KeyRecord, listClientKeys } from './operations';

/** Nothing is kept for the next screen: an old "none" would offer a registration to somebody who has just made one. */
export const useKeysQuery = <T>(name: unknown[], queryFn: () => Promise<T>) =>
  useQuery({ queryKey: ['pix keys', ...name], queryFn, gcTime: 0 }, queryClient);

/** Every open screen that shows keys asks again. */
export const keysChanged = () => void queryClient.invalidateQueries({ queryKey: ['pix keys'] });

export interface ClientKeys {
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

/** In every state. */
export const useClientKeys = () => useKeysQuery(['all'], () => requestKeyList());
