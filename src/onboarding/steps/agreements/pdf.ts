import { KovClientManager } from '../../core/client';
import { ParameterConstants } from '../../core/codes';
import { type Agreement, downloadDocument, fetchDocumentPdf, type RequestDocument } from './operations';

/** Loads the PDF of a document that a company signs. */
export async function fetchRequestDocument(document: RequestDocument): Promise<string> {
  const { protocol, holder } = KovClientManager.getClient();
  const { formBase64 } = await downloadDocument({
    numeroProtocoloSolicitacao: protocol,
    codigoTipoSolicitacao: ParameterConstants.ONBOARDING_CODE_PJ,
    codigoTipoDocumentoSolicitacao: document.codigoTipoDocumentoSolicitacao,
    codigoFormularioInternet: document.codigoFormularioInternet,
    nomeTipoDocumentoSolicitacao: document.nomeTipoDocumentoSolicitacao,
    indicadorTitularidade: holder,
  });
  return formBase64;
}

async function fetchPdf({ codigoTipoDocumento, codigoFormularioInternet, nomeTipoDocumento }: Agreement): Promise<string> {
  if (codigoFormularioInternet === undefined) {
    const numeroProtocoloSolicitacao = KovClientManager.getClient().protocol;
    return (await fetchDocumentPdf({ numeroProtocoloSolicitacao, codigoTipoDocumento })).formBase64;
  }
  return fetchRequestDocument({
    codigoTipoDocumentoSolicitacao: codigoTipoDocumento,
    codigoFormularioInternet,
    nomeTipoDocumentoSolicitacao: nomeTipoDocumento,
  });
}

// The keys are the list's objects, because documents can have the same name. The PDFs are freed together with the list.
const held = new WeakMap<Agreement, string>();

/** Loads the PDF once, so that exactly what the customer has read is sent as signed. */
export async function getDocumentPdf(agreement: Agreement): Promise<string> {
  const { textoBase64FrenteArquivo, formBase64 = textoBase64FrenteArquivo } = agreement;
  const pdf = formBase64 ?? held.get(agreement) ?? (await fetchPdf(agreement));
  held.set(agreement, pdf);
  return pdf;
}
