import { KovError } from '@/core/errors';
import { KovRNFiles, type SharedText } from '@/core/shell';
import { safeFileName } from './safe-file-name';

export interface SharedFile {
  base64Content: string;
  fileName: string;
  mimetype: string;
  isLocal?: boolean;
}

/** Servers break the text into lines, pictures carry what they are in front of it. */
function contentOf(base64?: string): string {
  const content = (base64 ?? '').replace(/^data:[^,]*,/, '').replace(/\s/g, '');
  if (!content) throw new KovError('O arquivo veio vazio. Tente novamente mais tarde.');
  return content;
}

async function share({ base64Content, fileName, mimetype }: SharedFile): Promise<void> {
  await KovRNFiles.shareFile({ base64Content: contentOf(base64Content), fileName: safeFileName(fileName), mimetype });
}

/** Opens the phone's share sheet. A customer who closes it is no failure. */
export const KovShare = {
  shareBase64: share,
  shareBase64Image: share,
  shareFileBase64: share,
  shareFileBase64Image: share,
  _shareBase64: (base64Content: string, fileName: string, mimetype: string): Promise<void> =>
    share({ base64Content, fileName, mimetype }),
  shareUrl: (content: SharedText): Promise<void> => KovRNFiles.shareText(content),
};

export const KovFileSystem = {
  async writeBase64ToDocuments({ base64Content, fileName }: { base64Content: string; fileName: string }): Promise<void> {
    await KovRNFiles.save({ base64Content: contentOf(base64Content), fileName: safeFileName(fileName) });
  },
  /** A picture that the phone keeps under a tag. */
  getImageStoreBase64ForTag: (tag: string): Promise<string> => KovRNFiles.readImage(tag),
};
