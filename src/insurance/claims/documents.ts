import { scopedStore } from '@/core/state';
import type { DocumentFile, DocumentFiles } from '@/journeys/documents/DocumentSlots';
import { mimetypeOf, PICKED_TYPES } from '@/ui-kit/document/kinds';
import type { RequestKey } from '../requests/records';
import { updateClaimDocument } from './operations';
import { DocumentActionsEnum as Action, type ClaimDocument, type DocumentAction } from './records';

/** Removes the beginning of a data URL, which the server adds to pictures. */
export const cutBase64PrefixFromString = (text: string) => text.replace(/^data:image\/[a-z]+;base64,/, '');

function fileOf(content: string): DocumentFile {
  const base64 = cutBase64PrefixFromString(content);
  const mimetype = mimetypeOf(base64) ?? '';
  return { base64, mimetype, type: mimetype.startsWith('image/') ? PICKED_TYPES.IMAGE : PICKED_TYPES.PDF };
}

/** The files that the insurer already has, by the document's id. */
export const filesOf = (documents: ClaimDocument[]): DocumentFiles =>
  Object.fromEntries(documents.map(({ idDocumento, conteudo }) => [idDocumento, conteudo ? fileOf(conteudo) : undefined]));

/**
 * The files that the insurer has received since the login, by the claim's protocol. It may list the documents without them, and nobody
 * should have to send them again after leaving the screen.
 */
export const useReceived = scopedStore<Record<string, DocumentFiles | undefined>>('session', () => ({}));

const keepReceived = (protocol: string, file: DocumentFiles) =>
  useReceived.setState(({ [protocol]: former }) => ({ [protocol]: { ...former, ...file } }));

/** The action needed to bring the insurer's file in line with the one on the screen. */
export function actionFor(sent?: DocumentFile, shown?: DocumentFile): DocumentAction {
  if (sent?.base64 === shown?.base64) return Action.ACTION_NONE;
  if (!shown) return Action.ACTION_DELETE;
  return sent ? Action.ACTION_UPDATE : Action.ACTION_UPLOAD;
}

/** Sends the changed documents one by one. */
export async function sendDocuments(
  { protocol, requestId }: RequestKey,
  sent: DocumentFiles,
  shown: DocumentFiles,
): Promise<true> {
  for (const [id, file] of Object.entries(shown)) {
    const acao = actionFor(sent[id], file);
    if (acao === Action.ACTION_NONE) continue;
    await updateClaimDocument({
      sinistroId: requestId,
      numProtocolo: protocol,
      idDocumento: Number(id),
      acao,
      conteudo: file?.base64,
      mimetype: file?.mimetype,
    });
    keepReceived(protocol, { [id]: file });
  }
  return true;
}
