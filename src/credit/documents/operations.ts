import { gateway } from '@/core/request';
import type { ContractKey } from '../contracts/operations';

const cdc = gateway('cdc');

export interface AnticipatedRefund extends ContractKey {
  codigoLinhaCredito: number;
  numeroConvenio: number;
  valorSolicitado: number;
}
/** Whether the bank anticipates this tax refund without seeing the receipt of the return. */
export const validateReceiptDismissal = cdc.post<AnticipatedRefund, { indicadorPermissaoDispensaRecibo?: string }>(
  'v1/irpf/validarDispensaRecibo',
);

export interface Complement {
  numeroProtocoloPai?: number;
  /** "N" in `indicadorEnvioCliente`: the bank gets that document by itself. */
  listaOcorrenciaDossie?: { nomeEspecieDocumento: string; codigoTipoDocumentoImagem: number; indicadorEnvioCliente?: string }[];
}
/** What a signed proposal still lacks. */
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
/** A second file of a kind takes the place of the first. */
export const sendDocument = cdc.post<SentDocument>('v1/proposta/enviarDocumento', { mayBeEmpty: true, timeoutMs: Infinity });
