import { DateUtil } from '@/core/date';
import { KovNavigation, routeTo } from '@/core/navigation';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { alertError } from '@/journeys/task/run';
import { refusalOf } from '../core/refusalOf';
import type { OpeningTask } from '../core/useTask';
import type { RequestDocument } from '../steps/agreements/operations';
import { fetchRequestDocument } from '../steps/agreements/pdf';
import { uploadDocument } from '../steps/photos/operations';
import {
  AUTHORISATION,
  CHANNEL,
  DEVICE,
  excludeDeviceAuth,
  finishSolicitation,
  includeDeviceAuth,
  listDevices,
  MOBILE_SYSTEM,
} from './operations';

/**
 * Moves the notifications from another phone to this one. The customer can only be stopped by an error when removing the old
 * phone.
 */
export async function takeOverNotices({ identity }: OpeningTask): Promise<void> {
  const devices = await listDevices({ ...identity, ...MOBILE_SYSTEM, codigoCanalSolicitacao: CHANNEL }).catch(alertError);
  if (!isYes(devices?.listaDado?.[0]?.listaIndicadorAutorizacaoNotificacao)) return;
  await excludeDeviceAuth({ ...identity, ...DEVICE });
  const dataAutorizacaoNotificacao = DateUtil.format(KovUser.serverNow(), 'DD.MM.YYYY');
  await includeDeviceAuth({ ...identity, ...AUTHORISATION, dataAutorizacaoNotificacao }).catch(alertError);
}

/**
 * Adds the signed documents to the request one by one. Another try continues with the one that failed. The signature has already
 * named them, so the bank may refuse a copy.
 */
export async function finishRequest(task: OpeningTask, documents: RequestDocument[]): Promise<void> {
  for (const document of documents) {
    const codigoTipoDocumento = document.codigoTipoDocumentoSolicitacao;
    const upload = async () =>
      uploadDocument({
        codigoTarefaSolicitacao: task.jobCode,
        codigoTipoDocumento,
        nomeExtensao: 'pdf',
        textoBase64FrenteArquivo: await fetchRequestDocument(document),
      });
    const name = `upload ${codigoTipoDocumento} ${document.codigoFormularioInternet}`;
    await task.once(name, async () => void (await refusalOf(upload())));
  }
  await finishSolicitation(task.identity);
  await task.forgetAccepted();
  KovNavigation.reset(0, [routeTo('Final', { cnpj: task.client.cnpj })], task.navigation);
}
