import { KovError } from '@/core/errors';
import type { DocumentFile } from '@/journeys/documents/DocumentSlots';
import { asTold } from '@/journeys/task/uncertain';
import { type DocumentItem, uploadDocument } from './operations';

export type Attached = DocumentItem & { file: DocumentFile };

/** Sends the documents one by one and continues after errors, which are reported together at the end. */
export async function uploadOneByOne(numeroProposta: string, documents: Attached[], onSent: (id: string) => void) {
  const failures: string[] = [];
  for (const { id, docName, file } of documents) {
    const mime = file.mimetype.includes('pdf') ? 'PDF' : 'JPG';
    await uploadDocument({ numeroProposta, id, nomeDocumento: docName, mime, conteudo: file.base64 }).then(
      () => onSent(id),
      (failure) => failures.push(`${docName}: ${asTold(failure).message}`),
    );
  }
  if (failures.length > 0) throw new KovError(failures.join('\n'));
}
