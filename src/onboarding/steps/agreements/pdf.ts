import { KovError } from '@/core/errors';
import { KovClientManager } from '../../core/client';
import { type Agreement, fetchDocumentPdf } from './operations';

// By the list's own entry, for two documents may have one name. The PDFs go when the list does.
const held = new WeakMap<Agreement, string>();

/** Fetched when it is first needed: what is sent as signed is what was read. */
export async function getDocumentPdf(agreement: Agreement): Promise<string> {
  const { codigoTipoDocumento, formBase64 } = agreement;
  const numeroProtocoloSolicitacao = KovClientManager.getClient().protocol;
  const pdf =
    formBase64 ?? held.get(agreement) ?? (await fetchDocumentPdf({ numeroProtocoloSolicitacao, codigoTipoDocumento })).formBase64;
  if (!pdf) throw new KovError('O documento ainda não está disponível.');
  held.set(agreement, pdf);
  return pdf;
}
