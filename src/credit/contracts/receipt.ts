/*
 * Shows a contract's receipt as a PDF and, unless the contract is PDF-only, offers to share it as
 * PDF or PNG. showContractReceipt uses the PDF it was given or fetches one, and its button starts
 * shareReceipt, which fetches the chosen form by contract number.
 */
import { DateUtil } from '@/core/date';
import { KovShare } from '@/core/files';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { choose } from '@/journeys/asking/choose';
import { showDocument } from '@/journeys/documents/showDocument';
import { run } from '@/journeys/task/run';
import { trackingOf } from '../shared/events';
import { type ContractKey, getReceiptPDF, getReceiptPNG } from './operations';

const forms = [
  {
    label: 'Gerar PDF',
    iconName: 'file-office-pdf',
    value: { fetch: getReceiptPDF, ending: 'pdf', mimetype: 'application/pdf' },
  },
  { label: 'Gerar PNG', iconName: 'painting-custom', value: { fetch: getReceiptPNG, ending: 'png', mimetype: 'image/png' } },
];

const failed = { title: 'Erro ao obter comprovantes' };

async function shareReceipt(key: ContractKey) {
  const form = await choose({ title: 'Salvar ou compartilhar', options: forms });
  // Without a chosen form nothing is requested, and without content nothing is shared.
  const base64Content = form && (await run(() => form.fetch(key), failed));
  if (!form || !base64Content) return;
  const fileName = `Comprovante_${DateUtil.format(KovUser.serverNow(), 'YYYY_MM_DD_HH_mm_ss')}.${form.ending}`;
  await run(() => KovShare.shareBase64({ base64Content, fileName, mimetype: form.mimetype }));
}

interface Contract extends ContractKey {
  codigoLinhaCredito?: number;
  /** The PDF, if the bank has already sent it. */
  base64Comprovante?: string;
  /** The newer back end offers its receipts only as PDF. */
  isPdfOnly?: boolean;
}

/** Shows a contract's receipt, which can be shared as a PDF or a picture. */
export async function showContractReceipt(
  { numeroContratoOperacao, codigoLinhaCredito, base64Comprovante, isPdfOnly }: Contract,
  navigation: Navigation,
) {
  const key = { numeroContratoOperacao };
  // For PDF-only contracts both button fields are left out, because shareReceipt would offer a PNG
  // too.
  const showing = {
    fileName: 'Comprovante.pdf',
    ...(!isPdfOnly && { rigthButtonLabel: 'Salvar ou Compartilhar', rigthButtonAction: () => void shareReceipt(key) }),
    trackingOptions: trackingOf(codigoLinhaCredito).trackingOptions,
  };
  // An empty string counts as no PDF, so the receipt is fetched then as well.
  const pdf = base64Comprovante || (await run(() => getReceiptPDF(key), failed));
  // Callers get false if there is no PDF to show, otherwise the result of showDocument.
  return pdf === undefined ? false : showDocument(pdf, showing, navigation);
}
