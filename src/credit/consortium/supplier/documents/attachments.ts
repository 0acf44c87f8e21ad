/*
 * Lets the customer pick files, look at them and swap or delete them, and sends them to the bank.
 * The list belongs to the caller: the code here only hands over functions that turn the current
 * list into the next one. A picked file goes through the preview first and later gets its bank
 * number from `sendFiles`. Files have no id, so they are told apart by object identity, and a
 * copied file no longer matches the old one.
 */
import type { Navigation } from '@/core/navigation';
import { KovFileSelector } from '@/core/shell';
import { picture } from '@/journeys/documents/DocumentSlots';
import { takeFile } from '@/ui-kit/document/KovDocumentSelector';
import { PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { BUTTON_MODE, type PreviewParams } from '@/ui-kit/document/preview-params';
import { KovOptionsModal } from '@/ui-kit/overlays/KovOptionsModal';
import { sendDocument } from '../operations';

const { FROM_CAMERA, FROM_GALLERY, FROM_PDF } = KovFileSelector;
type CaptureMode = typeof FROM_CAMERA | typeof FROM_GALLERY | typeof FROM_PDF;

const PNG_EXTENSION = 'png';
const PDF_EXTENSION = 'pdf';

export interface AttachedFile {
  fileBase64: string;
  /** In bytes. */
  size: number;
  fileExtension: string;
  /** Whether it is a photo, a picture from the gallery or a PDF. */
  captureMode: CaptureMode;
  /** The bank's number for the file, once it has been received. */
  numeroDocumento?: number;
}

/**
 * `captureMode` and `fileExtension` are copied into the attached file as they stand, so this
 * extension is also what `sendFiles` reports to the bank.
 */
const sources = [
  { title: 'Câmera', icon: 'camera-1', captureMode: FROM_CAMERA, fileExtension: PNG_EXTENSION },
  { title: 'Biblioteca de imagens', icon: 'camera-gallery', captureMode: FROM_GALLERY, fileExtension: PNG_EXTENSION },
  { title: 'Arquivos', icon: 'liberacao-arquivos', captureMode: FROM_PDF, fileExtension: PDF_EXTENSION },
] as const;

export type ChangeFiles = (change: (files: AttachedFile[]) => AttachedFile[]) => void;

/**
 * Adds, previews, replaces and removes files. A replacement goes to the end of the list, and only after the customer has
 * confirmed it.
 */
export function attachments(navigation: Navigation, change: ChangeFiles) {
  // The capture mode decides between the PDF and the image view, not the extension.
  const preview = (file: AttachedFile, params: Partial<PreviewParams>) =>
    navigation.navigate('DocumentPreviewConsorcio', {
      documentType: file.captureMode === FROM_PDF ? PREVIEW_TYPES.PDF_BASE64 : PREVIEW_TYPES.IMAGE,
      resource: file.fileBase64,
      ...params,
    });
  const removeDocument = (file: AttachedFile) => change((files) => files.filter((each) => each !== file));

  function chooseDocumentSource(replaced?: AttachedFile) {
    // Keeps `replaced`, so that choosing again still swaps out the same file.
    const again = () => chooseDocumentSource(replaced);
    const options = sources.map(({ title, icon, ...source }) => ({
      title,
      icon,
      async onPress() {
        const fileBase64 = await takeFile(source.captureMode, picture, again);
        if (!fileBase64) return;
        // Four Base64 characters carry three bytes, so 1000 characters give 750. Padding is
        // counted too, which can make the result up to two bytes too high.
        const file = { ...source, fileBase64, size: Math.floor((fileBase64.length * 3) / 4) };
        preview(file, {
          buttonMode: BUTTON_MODE.CONFIRM,
          rigthButtonLabel: 'Usar este',
          // Replacing A in [A, B, C] with D gives [B, C, D]. Without `replaced`, the filter
          // removes nothing and the file is just added.
          rigthButtonAction: () => change((files) => [...files.filter((each) => each !== replaced), file]),
          leftButtonLabel: 'Trocar',
          leftButtonAction: again,
        });
      },
    }));
    new KovOptionsModal().showOptions(options);
  }

  const previewAttachedDocument = (file: AttachedFile) =>
    preview(file, {
      buttonMode: BUTTON_MODE.DELETE,
      rigthButtonAction: () => removeDocument(file),
      leftButtonAction: () => chooseDocumentSource(file),
    });
  return { chooseDocumentSource, previewAttachedDocument };
}

/** Sends the files one by one. Another try continues with the one that failed. */
export async function sendFiles(files: AttachedFile[], change: ChangeFiles): Promise<void> {
  for (const file of files) {
    if (file.numeroDocumento) continue;
    const { numeroDocumento } = await sendDocument({ textoConteudo: file.fileBase64, textoExtensao: file.fileExtension });
    // Stored after each file, so that numbers already received survive a later failure. If the
    // file has left the list in the meantime, nothing matches and the number is dropped.
    change((all) => all.map((each) => (each === file ? { ...file, numeroDocumento } : each)));
  }
}
