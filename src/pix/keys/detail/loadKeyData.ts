import { KovError } from '@/core/errors';
import { fetchAnswer, optional } from '@/core/query';
import { consultRegisterClientNames } from '../name/names';
import {
  consultKeyBySequenceAndOwner,
  type KeyAddress,
  type KeyDetailAnswer,
  type KeyRecord,
  listarEstadosChavesContaTransacaoNegocio,
} from '../operations';
import { requestKeyList } from '../queries';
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

/** The list also knows whether the key can be paid, so its state is better than that in the details. */
async function stateInList({ codigoSequencialContaTransacaoNegocio: sequence }: KeyAddress) {
  const listed = (await optional(fetchAnswer(requestKeyList)))?.keys.find(
    (key) => key.codigoSequencialContaTransacaoNegocio === sequence,
  );
  if (!listed) return undefined;
  const { codigoEstadoAtualContaTransacaoNegocio, codigoTipoEstadoContaTransacaoNegocio } = listed;
  return { codigoEstadoAtualContaTransacaoNegocio, codigoTipoEstadoContaTransacaoNegocio };
}

export async function loadKeyData({ code, sequentialKey }: DetailParams) {
  const address = {
    codigoProprietarioConta: Number.parseInt(String(code), 10),
    codigoSequencialContaTransacaoNegocio: Number.parseInt(String(sequentialKey), 10),
  };
  if (Object.values(address).some(Number.isNaN)) throw new KovError('Não encontramos esta chave.', { nothingDone: true });
  const [answer, names, history, state] = await Promise.all([
    consultKeyBySequenceAndOwner(address),
    consultRegisterClientNames(address),
    listarEstadosChavesContaTransacaoNegocio(address),
    stateInList(address),
  ]);
  const key = { ...formatKey(answer, address), ...state };
  try {
    return { key, canChooseName: names.length > 1, historic: defineHistoric(history.listaEstadoContaTransacaoNegocio, key) };
  } catch {
    throw new KovError('Falha ao carregar histórico.');
  }
}
