import { customerText, KovError, LoginEnded } from '@/core/errors';
import type { DocumentFile } from '@/journeys/documents/DocumentSlots';
import { asTold } from '@/journeys/task/uncertain';
import { wayOut } from '@/journeys/task/wayOut';
import { type DocumentItem, uploadDocument } from './operations';

export type Attached = DocumentItem & { file: DocumentFile };

/**
 * Sends the documents one by one and continues after errors, which are reported together at the end. Without a connection all of them
 * fail alike, so each reason is only told once.
 */
export async function uploadOneByOne(numeroProposta: string, documents: Attached[], onSent: (id: string) => void) {
  const failures = new Map<string, string[]>();
  for (const { id, docName, file } of documents) {
    const mime = file.mimetype.includes('pdf') ? 'PDF' : 'JPG';
    try {
      await uploadDocument({ numeroProposta, id, nomeDocumento: docName, mime, conteudo: file.base64 });
      onSent(id);
    } catch (failure) {
      // The other documents would fail too, or be sent in the name of the next customer.
      if (failure instanceof LoginEnded || wayOut(failure as Error)) throw failure;
      const reason = customerText(asTold(failure as Error));
      failures.set(reason, [...(failures.get(reason) ?? []), docName]);
    }
  }
  if (failures.size > 0) throw new KovError([...failures].map(([reason, names]) => `${names.join(', ')}: ${reason}`).join('\n'));
}
