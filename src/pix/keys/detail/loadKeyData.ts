import { KovError } from '@/core/errors';
import { consultRegisterClientNames } from '../name/names';
import {
  consultKeyBySequenceAndOwner,
  type KeyAddress,
  type KeyDetailAnswer,
  type KeyRecord,
  listarEstadosChavesContaTransacaoNegocio,
} from '../operations';
import { defineHistoric } from './history';

/** Owner and number of the key. Links and messages contain them as text. */
export interface DetailParams {
  code?: number | string;
  sequentialKey?: number | string;
}

/** Converts the answer to the format of the list. */
const formatKey = (answer: KeyDetailAnswer, address: KeyAddress): KeyRecord => ({
  ...answer,
  ...address,
  codigoAgenciaVinculado: answer.codigoAgenciaVinculadoTransacaoNegocio,
  numeroContaCorrenteVinculado: answer.numeroContaCorrenteKovara,
});

export async function loadKeyData({ code, sequentialKey }: DetailParams) {
  const address = {
    codigoProprietarioConta: Number.parseInt(String(code), 10),
    codigoSequencialContaTransacaoNegocio: Number.parseInt(String(sequentialKey), 10),
  };
  if (Object.values(address).some(Number.isNaN)) throw new KovError('Não encontramos esta chave.', { nothingDone: true });
  const [answer, names, history] = await Promise.all([
    consultKeyBySequenceAndOwner(address),
    consultRegisterClientNames(address),
    listarEstadosChavesContaTransacaoNegocio(address),
  ]);
  const key = formatKey(answer, address);
  try {
    return { key, canChooseName: names.length > 1, historic: defineHistoric(history.listaEstadoContaTransacaoNegocio, key) };
  } catch {
    throw new KovError('Falha ao carregar histórico.');
  }
}
