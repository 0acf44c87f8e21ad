import { gateway } from '@/core/request';
import type { ContractKey } from '../contracts/operations';

const cdc = gateway('cdc');

export interface AnticipatedRefund extends ContractKey {
  codigoLinhaCredito: number;
  numeroConvenio: number;
  valorSolicitado: number;
}
/** Whether the bank advances this tax refund without the receipt of the tax return. */
export const validateReceiptDismissal = cdc.post<AnticipatedRefund, { indicadorPermissaoDispensaRecibo: string }>(
  'v1/irpf/validarDispensaRecibo',
);

export interface Complement {
  numeroProtocoloPai: number;
  /** "N" in `indicadorEnvioCliente` means that the bank gets the document itself. */
  listaOcorrenciaDossie?: { nomeEspecieDocumento: string; codigoTipoDocumentoImagem: number; indicadorEnvioCliente?: string }[];
}
/** The documents still missing for a signed proposal. */
export const complementProposal = cdc.post<ContractKey, Complement>('v1/proposta/complementar', {
  empty: 'Erro ao consultar os documentos da proposta.',
});

interface SentDocument extends ContractKey {
  codigoIdentificacaoEntrega: number;
  numeroProtocoloVinculador: number;
  codigoTipoDocumentoImagem: number;
  base64: string;
  mimetype: string;
}
/** A second file of the same type replaces the first. */
export const sendDocument = cdc.post<SentDocument>('v1/proposta/enviarDocumento', { mayBeEmpty: true });
