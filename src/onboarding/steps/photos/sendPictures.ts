import { mimetypeOf } from '@/ui-kit/document/kinds';
import type { OpeningTask } from '../../core/useTask';
import { uploadDocument } from './operations';

interface Pictures {
  documentTypeCode: number;
  proofTypeCode?: number;
  front: string;
  back?: string;
}

/** Sends the task's pictures, unless the bank has just these already, and goes on. */
export function sendPictures(task: OpeningTask, { documentTypeCode, proofTypeCode, front, back = '' }: Pictures) {
  const upload = () =>
    uploadDocument({
      codigoTarefaSolicitacao: task.jobCode,
      codigoCliente: task.mciTask,
      codigoTipoDocumento: documentTypeCode,
      codigoTipoComprovante: proofTypeCode,
      nomeExtensao: mimetypeOf(front)?.split('/')[1] ?? 'jpeg',
      textoBase64FrenteArquivo: front,
      textoBase64FundoArquivo: back,
    });
  return task.complete(() => task.once(`pictures ${documentTypeCode} ${proofTypeCode}`, upload, front + back));
}
