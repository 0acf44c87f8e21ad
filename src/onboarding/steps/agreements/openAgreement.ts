/*
 * Opens a document in the way its data allows: a text is shown in a dialog, a link in the preview,
 * and anything else is offered as a PDF. The result tells the caller whether the customer has seen
 * the document, either at once or, for a PDF, possibly later.
 */
import type { Navigation } from '@/core/navigation';
import { tell } from '@/journeys/asking/ask';
import { holdsToday } from '@/journeys/day/holdsToday';
import { PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { BUTTON_MODE, type PreviewParams } from '@/ui-kit/document/preview-params';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { offerPdf } from '../../guided/offerPdf';
import type { Agreement } from './operations';
import { getDocumentPdf } from './pdf';

/** Returns the problem with a link, or undefined if it can be opened. */
export function getErrorMessage({ textoLinkContrato = '', dataInicioValidade, dataFimValidade }: Partial<Agreement> = {}) {
  // Both dates are required: a link without them counts as invalid, not as valid forever. Plain
  // http is refused too.
  if (!dataInicioValidade || !dataFimValidade || !/^https:\/\//i.test(textoLinkContrato)) return 'URL inválido';
  return holdsToday(dataInicioValidade, dataFimValidade) ? undefined : 'URL expirado';
}

function openLink(agreement: Agreement, navigation: Navigation): boolean {
  const problem = getErrorMessage(agreement);
  const preview = {
    documentType: PREVIEW_TYPES.PDF_URL,
    buttonMode: BUTTON_MODE.DOWNLOAD_PDF,
    resource: agreement.textoLinkContrato ?? '',
  };
  // A link with a problem is never opened, and the false returned below keeps it from counting as
  // seen.
  if (problem) KovAlert.alert(problem, 'ERROR');
  else navigation.navigate('DocumentPreviewScreen', preview satisfies PreviewParams);
  return !problem;
}

const openDocumentOptions = (agreement: Agreement, navigation: Navigation) =>
  offerPdf({
    title: agreement.nomeTipoDocumento,
    // The PDF is loaded only when it is asked for, and getDocumentPdf keeps it for the signature.
    pdf: () => getDocumentPdf(agreement),
    save: 'Salvar',
    tellSaved: () => KovAlert.alert('O arquivo foi salvo no seu dispositivo!', 'SUCCESS', 'Arquivo salvo!'),
    navigation,
  });

/** Returns true if the customer has seen the document. */
export function openAgreement(agreement: Agreement, navigation: Navigation): boolean | Promise<boolean> {
  const { termoAssinaturaEletronica: term, textoLinkContrato, formBase64 } = agreement;
  if (term) {
    // Blank lines separate the parts, and filter drops a missing subtitle so that the text doesn't
    // start with a gap.
    const text = [term.subtitulo, ...(term.items ?? [])].filter(Boolean).join('\n\n');
    tell({ title: term.titulo, text, yes: 'VOLTAR' });
    return true;
  }
  // A PDF that came with the agreement takes precedence over its link.
  return textoLinkContrato && !formBase64 ? openLink(agreement, navigation) : openDocumentOptions(agreement, navigation);
}
