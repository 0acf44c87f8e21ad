import { mimetypeOf } from '@/ui-kit/document/kinds';
import type { OpeningTask } from '../../core/useTask';
import { DOCUMENT_CODES, uploadDocument } from './operations';

interface Pictures {
  documentTypeCode: number;
  proofTypeCode?: number;
  front: string;
  back?: string;
}

/** Customers choose the type of their identity document. For everything else, the task says which type the bank asks for. */
function typeToSend({ jobCode, params }: OpeningTask, documentTypeCode: number): number {
  if (!Object.values(DOCUMENT_CODES).includes(documentTypeCode)) return documentTypeCode;
  const entry = params.jobList?.find(({ codigoTarefa }) => codigoTarefa === jobCode);
  return entry?.codigoTipoDocumento || documentTypeCode;
}

/** Sends the task's pictures, unless the bank already has exactly these, and continues. */
export function sendPictures(task: OpeningTask, pictures: Pictures) {
  const { documentTypeCode, proofTypeCode, front, back = '' } = pictures;
  const upload = () =>
    uploadDocument({
      codigoTarefaSolicitacao: task.jobCode,
      // The proof of address belongs to the company, while identity document and selfie belong to its representative.
      codigoCliente: documentTypeCode === DOCUMENT_CODES.ADDRESS_PROOF ? task.mciTask : task.params.mciTask,
      codigoTipoDocumento: typeToSend(task, documentTypeCode),
      codigoTipoComprovante: proofTypeCode,
      nomeExtensao: mimetypeOf(front)?.split('/')[1] ?? 'jpeg',
      textoBase64FrenteArquivo: front,
      textoBase64FundoArquivo: back,
    });
  const send = () => task.once(`pictures ${documentTypeCode} ${proofTypeCode}`, upload, front + back);
  return task.complete(send, { content: [documentTypeCode, proofTypeCode, front, back] });
}
