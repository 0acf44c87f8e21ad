import { KovError } from '@/core/errors';
import { KovRNFiles, type SharedText } from '@/core/shell';
import { safeFileName } from './safe-file-name';

export interface SharedFile {
  base64Content: string;
  fileName: string;
  mimetype: string;
  isLocal?: boolean;
}

/** Strips the "data:" prefix of pictures and the line breaks that servers and Android put into Base64. */
function contentOf(base64?: string): string {
  const content = (base64 ?? '').replace(/^data:[^,]*,/, '').replace(/\s/g, '');
  if (!content) throw new KovError('O arquivo veio vazio. Tente novamente mais tarde.');
  return content;
}

const NOT_SHARED = 'Não foi possível compartilhar. Tente de novo.';
const NOT_SAVED =
  'Não foi possível salvar o arquivo. Confira se há espaço no celular e se o Kov pode usar o armazenamento, ou compartilhe.';

/** The phone's own messages are in English. */
async function orExplain(text: string, work: () => Promise<void>): Promise<void> {
  try {
    await work();
  } catch {
    throw new KovError(text);
  }
}

async function share({ base64Content, fileName, mimetype }: SharedFile): Promise<void> {
  const file = { base64Content: contentOf(base64Content), fileName: safeFileName(fileName), mimetype };
  await orExplain(NOT_SHARED, () => KovRNFiles.shareFile(file));
}

/** Opens the phone's share sheet. If the customer closes it, that isn't an error. */
export const KovShare = {
  shareBase64: share,
  shareBase64Image: share,
  shareFileBase64: share,
  shareFileBase64Image: share,
  _shareBase64: (base64Content: string, fileName: string, mimetype: string): Promise<void> =>
    share({ base64Content, fileName, mimetype }),
  shareUrl: (content: SharedText): Promise<void> => orExplain(NOT_SHARED, () => KovRNFiles.shareText(content)),
};

export const KovFileSystem = {
  async writeBase64ToDocuments({ base64Content, fileName }: { base64Content: string; fileName: string }): Promise<void> {
    const file = { base64Content: contentOf(base64Content), fileName: safeFileName(fileName) };
    await orExplain(NOT_SAVED, () => KovRNFiles.save(file));
  },
  /** Reads a picture that the phone has stored under this tag. The cameras' pictures are "data:" addresses, which contain them. */
  getImageStoreBase64ForTag: async (tag: string): Promise<string> =>
    contentOf(tag.startsWith('data:') ? tag : await KovRNFiles.readImage(tag)),
};
