/*
 * Opens insurance PDFs for the screens of this area. Content that the insurer's systems send is
 * downloaded first and then handed to `showDocument`, while a document with a web address goes
 * straight to the preview screen. Stored documents, such as the product conditions, are turned
 * into a full address and take that second path, so the same address check covers them too.
 */
import { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/flags';
import type { Navigation } from '@/core/navigation';
import { HOST } from '@/core/request';
import { isWebAddress, showDocument } from '@/journeys/documents/showDocument';
import { run } from '@/journeys/task/run';
import { PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { BUTTON_MODE, type PreviewParams } from '@/ui-kit/document/preview-params';
import { type DocumentQuery, downloadInsuranceDocument } from './operations';

export async function openInsuranceDocument(data: DocumentQuery, navigation: Navigation): Promise<void> {
  await run(async () => {
    // The default name applies when neither the answer nor its attachment carries a `nome`.
    const { resource, fileName = 'Seguro.pdf' } = await downloadInsuranceDocument({ data });
    await showDocument(resource, { fileName }, navigation);
  });
}

/** Opens a PDF from the web. The address comes from the server, so only web addresses are accepted. */
export function openDocumentAt(resource: string, title: string, navigation: Navigation): void {
  // This throws before any navigation and outside `run`, so the error reaches the caller directly.
  if (!isWebAddress(resource)) throw new KovError('O documento ainda não está disponível.');
  navigation.navigate('DocumentPreviewScreen', {
    title,
    documentType: PREVIEW_TYPES.PDF_URL,
    buttonMode: BUTTON_MODE.DOWNLOAD_PDF,
    resource,
  } satisfies PreviewParams);
}

/** Opens a PDF from the insurer's public file storage, for example terms or manuals. */
export function openStoredDocument(path: string, title: string, navigation: Navigation): void {
  // A value from the flag replaces the whole prefix, host included. The path is appended without a
  // separator, so the prefix has to end with a slash and paths start without one.
  const store = FeatureFlag.getFeatureValue('TERVIDA_FILE_STORE') ?? `${HOST}/documentos/tervida/`;
  openDocumentAt(store + path, title, navigation);
}

export const openProductConditions = (navigation: Navigation) =>
  openStoredDocument('condicoes-gerais-produto/1237/condicoes-gerais-vida.pdf', 'Condições gerais', navigation);
