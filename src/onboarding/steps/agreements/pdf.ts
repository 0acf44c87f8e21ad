import { KovError } from '@/core/errors';
import { KovClientManager } from '../../core/client';
import { type Agreement, fetchDocumentPdf } from './operations';

// The keys are the list's objects, because documents can have the same name. The PDFs are freed together with the list.
const held = new WeakMap<Agreement, string>();

/** Loads the PDF once, so that exactly what the customer has read is sent as signed. */
export async function getDocumentPdf(agreement: Agreement): Promise<string> {
  const { codigoTipoDocumento, textoBase64FrenteArquivo, formBase64 = textoBase64FrenteArquivo } = agreement;
  const numeroProtocoloSolicitacao = KovClientManager.getClient().protocol;
  const pdf =
    formBase64 ?? held.get(agreement) ?? (await fetchDocumentPdf({ numeroProtocoloSolicitacao, codigoTipoDocumento })).formBase64;
  if (!pdf) throw new KovError('O documento ainda não está disponível.');
  held.set(agreement, pdf);
  return pdf;
}
