/*
 * Sends one document in four steps: it looks up the type to deliver, gets a protocol, publishes
 * the file under it and links that protocol to the proposal. Finished steps are remembered under a
 * key made of the proposal and the kind of document.
 */
import { KovError } from '@/core/errors';
import type { DocumentFiles } from '@/journeys/documents/DocumentSlots';
import { resumable } from '@/journeys/task/resumable';
import { isPdf } from '@/ui-kit/document/kinds';
import {
  type FileRecord,
  includeProtocolList,
  type PendingDocument,
  requestProtocol,
  requestPublishFile,
  requestRepository,
} from './operations';

const NOT_HERE = 'Esse documento ainda não pode ser enviado por este canal. Aguarde nosso contato.';

/**
 * Four base64 characters hold three bytes, and padding doesn't count: 'QUJD' gives 3, and 'QQ=='
 * gives 1.5, rounded down to 1.
 */
const sizeOf = (base64: string) => Math.floor((base64.replace(/=+$/, '').length * 3) / 4);

/** The keys of the two pictures. A PDF uses only the first. */
export const [FRONT, BACK] = ['DOCUMENTO1', 'DOCUMENTO2'];

export function fileRecordOf({ [FRONT]: front, [BACK]: back }: DocumentFiles): FileRecord {
  return {
    numeroBinarioFrenteArquivo: front?.base64,
    numeroTamanhoArquivoFrente: front && sizeOf(front.base64),
    ...(back &&
      !isPdf(front?.type) && { numeroBinarioFundoArquivo: back.base64, numeroTamanhoArquivoFundo: sizeOf(back.base64) }),
  };
}

export interface Delivery extends Pick<PendingDocument, 'codigoEspecieDocumento'> {
  numeroProposta: number;
  numeroProtocoloAgrupador: number;
  numeroDossieCredito: number;
}

/**
 * If sending fails, another try continues after the last successful step, so that nothing is published twice. New pictures start
 * a new document.
 */
export async function deliver(
  { numeroProposta, numeroProtocoloAgrupador, numeroDossieCredito, codigoEspecieDocumento }: Delivery,
  file: FileRecord,
): Promise<void> {
  const chain = resumable(`rural document ${numeroProposta} ${codigoEspecieDocumento}`);
  // Ties the protocol and the publication to these exact files. The repository step doesn't depend
  // on them, so its result outlasts a change of picture.
  const content = `${file.numeroBinarioFrenteArquivo} ${file.numeroBinarioFundoArquivo}`;
  const codigoTipoDocumentoEntregue = await chain.step('repository', async () => {
    const { listaOcorrencia = [] } = await requestRepository({ codigoEspecieDocumento });
    if (listaOcorrencia.length === 0) throw new KovError(NOT_HERE);
    return listaOcorrencia[0].codigoTipoDocumentoEntregue;
  });
  const { numeroProtocoloVinculado } = await chain.step(
    'protocol',
    () => requestProtocol({ codigoTipoDocumentoEntregue }),
    content,
  );
  await chain.step(
    'publication',
    () => requestPublishFile({ ...file, numeroProtocoloIdentificadorDocumentoDigital: numeroProtocoloVinculado }),
    content,
  );
  // Runs on each try that gets this far, as it isn't a remembered step. Only when it succeeds are
  // the others cleared, so a failure here keeps the protocol for the next try.
  await includeProtocolList({
    numeroProposta,
    numeroProtocoloAgrupador,
    numeroDossieCredito,
    codigoEspecieDocumento,
    numeroProtocoloVinculado,
  });
  await chain.clear();
}
