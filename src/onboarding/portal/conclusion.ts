import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { KovNavigation, routeTo } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { alertError } from '@/journeys/task/run';
import { unlessRefused } from '@/journeys/task/wayOut';
import type { OpeningTask } from '../core/useTask';
import { uploadDocument } from '../steps/photos/operations';
import {
  AUTHORISATION,
  CHANNEL,
  DEVICE,
  downloadDocument,
  excludeDeviceAuth,
  finishSolicitation,
  includeDeviceAuth,
  listDevices,
  MOBILE_SYSTEM,
  type PortalDocument,
} from './operations';

export async function fetchDocument({ client, variant }: OpeningTask, document: PortalDocument): Promise<string> {
  const answer = await downloadDocument({
    numeroProtocoloSolicitacao: client.protocol,
    codigoTipoSolicitacao: variant.requestType,
    codigoTipoDocumentoSolicitacao: document.codigoTipoDocumentoSolicitacao,
    codigoFormularioInternet: document.codigoFormularioInternet,
    nomeTipoDocumentoSolicitacao: document.nomeTipoDocumentoSolicitacao,
    indicadorTitularidade: client.holder,
  });
  if (!answer?.formBase64) throw new KovError('O documento ainda não está disponível.');
  return answer.formBase64;
}

/**
 * Moves the notifications from another phone to this one. The customer can only be stopped by an error when removing the old
 * phone.
 */
export async function takeOverNotices({ identity }: OpeningTask): Promise<void> {
  const devices = await listDevices({ ...identity, ...MOBILE_SYSTEM, codigoCanalSolicitacao: CHANNEL }).catch(alertError);
  if (devices?.listaDado?.[0]?.listaIndicadorAutorizacaoNotificacao !== 'S') return;
  await excludeDeviceAuth({ ...identity, ...DEVICE });
  const dataAutorizacaoNotificacao = DateUtil.format(KovUser.serverNow(), 'DD.MM.YYYY');
  await includeDeviceAuth({ ...identity, ...AUTHORISATION, dataAutorizacaoNotificacao }).catch(alertError);
}

/**
 * Adds the signed documents to the request one by one. Another try continues with the one that failed. The signature has already
 * named them, so the bank may refuse a copy.
 */
export async function finishRequest(task: OpeningTask, documents: PortalDocument[]): Promise<void> {
  for (const [place, document] of documents.entries()) {
    const codigoTipoDocumento = document.codigoTipoDocumentoSolicitacao;
    const upload = async () =>
      uploadDocument({
        codigoTarefaSolicitacao: task.jobCode,
        codigoTipoDocumento,
        nomeExtensao: 'pdf',
        textoBase64FrenteArquivo: await fetchDocument(task, document),
      });
    await task.once(`upload ${place}`, () => unlessRefused(upload(), () => undefined), String(codigoTipoDocumento));
  }
  await finishSolicitation(task.identity);
  await task.forgetAccepted();
  KovNavigation.reset(0, [routeTo('Final', { cnpj: task.client.cnpj })], task.navigation);
}
