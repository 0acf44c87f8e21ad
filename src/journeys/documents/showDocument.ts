import { KovError } from '@/core/errors';
import { KovFileSystem, KovShare } from '@/core/files';
import type { Navigation, ScreenFor } from '@/core/navigation';
import { mimetypeOf, PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { BUTTON_MODE, type PreviewParams } from '@/ui-kit/document/preview-params';
import type { ResultReceipt } from '../pages/ResultScreen';
import { alertError, run } from '../task/run';

/** A PDF in Base64, or a function that loads it. To show it, its address is enough. */
type Source = string | (() => Promise<string | undefined>);

interface Showing
  extends Pick<PreviewParams, 'title' | 'buttonMode' | 'rigthButtonLabel' | 'rigthButtonAction' | 'trackingOptions'> {
  /** Name of the file when it is shared, such as "Contrato.pdf". */
  fileName: string;
  /** The name of the preview screen, if the caller's module has its own. */
  screen?: ScreenFor<PreviewParams>;
}

export const isWebAddress = (text: string) => /^https?:\/\//i.test(text);

const fetched = (source: Source) =>
  run(async () => {
    const content = typeof source === 'function' ? await source() : source;
    if (!content) throw new KovError('O documento ainda não está disponível.');
    return content;
  });

const PDF = 'application/pdf';

/** Some of the bank's systems send a picture where others send a PDF. */
function fileOf(base64Content: string, fileName: string) {
  const mimetype = mimetypeOf(base64Content) ?? PDF;
  const [, ending] = mimetype.split('/');
  return { base64Content, mimetype, fileName: fileName.replace(/\.pdf$/i, `.${ending}`) };
}

/** Opens the phone's share sheet with a PDF. */
export async function sharePdf(source: Source, fileName: string): Promise<void> {
  const content = await fetched(source);
  if (content) await KovShare.shareBase64(fileOf(content, fileName)).catch(alertError);
}

/** Saves a PDF in the phone's documents. If the result is false, the customer has already been told why. */
export async function savePdf(source: Source, fileName: string): Promise<boolean> {
  const content = await fetched(source);
  if (!content) return false;
  return Boolean(await run(() => KovFileSystem.writeBase64ToDocuments(fileOf(content, fileName)).then(() => true)));
}

/** Shows a PDF, with a button to save or share it. If the result is false, the customer has already been told why. */
export async function showDocument(
  source: Source,
  { fileName, screen = 'DocumentPreviewScreen', ...more }: Showing,
  navigation: Navigation,
): Promise<boolean> {
  const resource = await fetched(source);
  if (!resource) return false;
  navigation.navigate(screen, {
    resource,
    buttonMode: BUTTON_MODE.DOWNLOAD_PDF,
    ...(isWebAddress(resource)
      ? { documentType: PREVIEW_TYPES.PDF_URL }
      : {
          documentType: fileOf(resource, fileName).mimetype === PDF ? PREVIEW_TYPES.PDF_BASE64 : PREVIEW_TYPES.IMAGE,
          rigthButtonLabel: 'SALVAR OU COMPARTILHAR',
          rigthButtonAction: () => void sharePdf(resource, fileName),
        }),
    ...more,
  } satisfies PreviewParams);
  return true;
}

/** A receipt that the bank sends as a PDF, for a `ResultScreen`. */
export const receiptDocument = (source: Source, showing: Showing, navigation: Navigation): ResultReceipt => ({
  open: () => void showDocument(source, showing, navigation),
  share: () => void sharePdf(source, showing.fileName),
});
