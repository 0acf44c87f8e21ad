import { KovError } from '@/core/errors';
import { fetchAnswer, optional } from '@/core/query';
import { consultRegisterClientNames } from '../name/names';
import {
  consultKeyBySequenceAndOwner,
  type KeyAddress,
  type KeyDetailAnswer,
  type KeyHistory,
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

const findInList = async ({ codigoSequencialContaTransacaoNegocio: sequence }: KeyAddress) =>
  (await optional(fetchAnswer(requestKeyList)))?.keys.find((key) => key.codigoSequencialContaTransacaoNegocio === sequence);

/** The list also knows whether the key can be paid, so its state is better than that in the details. */
function withListed(details: KeyRecord, listed: KeyRecord | undefined): KeyRecord {
  if (!listed) return details;
  const { codigoEstadoAtualContaTransacaoNegocio, codigoTipoEstadoContaTransacaoNegocio } = listed;
  return { ...details, codigoEstadoAtualContaTransacaoNegocio, codigoTipoEstadoContaTransacaoNegocio };
}

/** Undefined if it couldn't be loaded. A claim has to be answered in time, so the customer needs the key even without it. */
function historicIn(answer: KeyHistory | undefined, key: KeyRecord) {
  try {
    return answer && defineHistoric(answer.listaEstadoContaTransacaoNegocio, key);
  } catch {
    return undefined;
  }
}

export async function loadKeyData({ code, sequentialKey }: DetailParams) {
  const address = {
    codigoProprietarioConta: Number.parseInt(String(code), 10),
    codigoSequencialContaTransacaoNegocio: Number.parseInt(String(sequentialKey), 10),
  };
  if (Object.values(address).some(Number.isNaN)) throw new KovError('Não encontramos esta chave.', { nothingDone: true });
  const [answer, names, history, listed] = await Promise.all([
    consultKeyBySequenceAndOwner(address),
    optional(consultRegisterClientNames(address)),
    optional(listarEstadosChavesContaTransacaoNegocio(address)),
    findInList(address),
  ]);
  const key = withListed(formatKey(answer, address), listed);
  // If the names can't be loaded now, the screen for choosing one tries it again.
  return { key, canChooseName: !names || names.length > 1, historic: historicIn(history, key) };
}
