import type { Validity } from '@/journeys/address/postal-code';
import { opening } from '../../core/operations';

/** It comes with its PDF, as a link with the days of its validity, as a text, or by its name alone. */
export interface Agreement extends Validity {
  nomeTipoDocumento: string;
  codigoTipoDocumento: number;
  /** "S" when it goes back to the bank once it is signed. */
  indicadorEnvioImagem?: string;
  formBase64?: string;
  textoLinkContrato?: string;
  termoAssinaturaEletronica?: { titulo: string; subtitulo?: string; items?: string[] };
  /** Where a teenager's signed term belongs. */
  numeroProtocoloVinculado?: number;
}

type OfTask = { numeroProtocoloSolicitacao?: number; codigoTarefa: number };

export const listAgreements = opening.post<OfTask, Agreement[]>('v1/contrato/listar');
export const listTermLinks = opening.post<OfTask, Agreement[]>('v1/termo/links');
export const listTeenTerms = opening.post<OfTask, Agreement[]>('v1/kovcash/termos');

export const fetchDocumentPdf = opening.post<
  { numeroProtocoloSolicitacao?: number; codigoTipoDocumento: number },
  { formBase64?: string }
>('v1/contrato/pdf');

export const sendImage = opening.post<{
  numeroProtocoloFilho?: number;
  textoBase64FrenteArquivo: string;
  textoBase64FundoArquivo: '';
}>('v1/imagem/enviar', { timeoutMs: Infinity });
