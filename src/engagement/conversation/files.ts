import type { Navigation } from '@/core/navigation';
import { KovDocumentSelector } from '@/ui-kit/document/KovDocumentSelector';
import { PICKED_TYPES } from '@/ui-kit/document/kinds';
import type { ChatFile } from './message';

const MAX_FILE_SIZE = 5120;
const PREVIEW_SCREEN = 'PreviewFileToSend';

export interface PickedFile extends ChatFile {
  fileExtension: string;
  length: number;
  fileBase64: string;
}

/**
 * The file name is made up, because the original one could reveal something about the customer's phone. The type comes from the
 * picker, which looks at the content.
 */
export function pickedFile(fileBase64: string, mimeType: string, now = Date.now()): PickedFile {
  const fileExtension = mimeType.replace(/^.*\//, '').replace('jpeg', 'jpg');
  const length = Math.floor((fileBase64.replace(/=+$/, '').length * 3) / 4);
  return { name: `${fileExtension.toUpperCase()}_${now}.${fileExtension}`, mimeType, fileExtension, length, fileBase64 };
}

export function selectDocument(navigation: Navigation, onPicked: (file: PickedFile) => void, maximumFileSizeKB = MAX_FILE_SIZE) {
  new KovDocumentSelector(navigation, PREVIEW_SCREEN).beginPicker(
    [PICKED_TYPES.PDF, PICKED_TYPES.IMAGE],
    (base64, _, mimeType) => onPicked(pickedFile(base64, mimeType)),
    { maximumFileSizeKB, qualityPreset: 2 },
  );
}

/** The kind of file, and the texts that the chat shows for it. */
export function checkFiles({ name, mimeType }: Pick<ChatFile, 'name' | 'mimeType'>) {
  const isImage = mimeType.includes('image');
  const isPdf = mimeType.includes('pdf');
  const dot = name.lastIndexOf('.');
  const type = isImage ? 'de imagem' : isPdf ? 'PDF' : name.slice(dot + 1).toUpperCase();
  const documentInfo = `Arquivo ${name.slice(0, Math.max(0, dot))} salvo no seu dispositivo.`;
  return { isImage, isOtherFile: !isImage && !isPdf, title: `Arquivo ${type}`, documentInfo };
}

export function openFile(navigation: Navigation, { fileBase64: resource, ...file }: ChatFile) {
  if (!resource) return;
  const { title, documentInfo } = checkFiles(file);
  navigation.navigate('ChatDownloadView', { resource, mimeType: file.mimeType, title, file, documentInfo });
}
