import type { ForeignAmount } from '@/core/text';
import type { ContaKey } from '../account/operations';
import { AaiRestClient, DeliveredRestClient } from '../frame/AaiRestClient';
import type { Beneficiary, Draft } from './draft';

/** The debited amount, and the amount received from it. */
export interface Exchanged {
  nomeMoedaDebito: string;
  valorDebito: ForeignAmount;
  nomeMoedaCredito: string;
  valorCredito: ForeignAmount;
}

export interface Simulation {
  peloValorDoCredito: Exchanged;
  peloValorDoDebito: Exchanged;
}

export interface Transfer
  extends Omit<Exchanged, 'valorDebito' | 'valorCredito'>,
    Partial<Pick<Exchanged, 'valorDebito' | 'valorCredito'>> {
  /** The bank's number for the transfer. Missing while it is still being processed. */
  textoContrato?: string;
  codigoTipoTransferencia: number;
  /** The key of the text for its type. */
  descricaoTipoTransferencia: string;
  /** "2026-12-31" */
  dataTransferencia: string;
  transferenciaAgendadaFutura: boolean | string;
  beneficiario: Beneficiary;
  valorTarifa?: ForeignAmount;
  /** The debited amount including the fee. */
  valorTotalTransferencia?: ForeignAmount;
}

/** A transfer that the bank has accepted, and that it sends once it is confirmed. */
export interface ReadyTransfer extends Transfer {
  textoContrato: string;
  valorDebito: ForeignAmount;
  valorCredito: ForeignAmount;
  valorTarifa: ForeignAmount;
  valorTotalTransferencia: ForeignAmount;
}

export interface Template {
  codigoTipoTransferencia: number | string;
  moedaTransferencia: string;
  referenciaTransferenciaBrasil?: string;
  beneficiario: Beneficiary;
}

export interface BankAbroad {
  nomeBanco: string;
  codigoSwiftBanco?: string;
  /** The bank's ABA code. */
  codigoCamaraCompensacaoBanco?: string;
}

export const getDadosSimuladosTransferencia = AaiRestClient.post<
  ContaKey & { moeda: string; valor: ForeignAmount; data: string },
  Simulation
>('transferencia/simulacao');
export const getListaMoedas = AaiRestClient.getList<
  { tipo: number; siglaAgencia: string },
  { codigoMoeda: string; nomeMoeda: string }
>('transferencia/moedas/{tipo}/{siglaAgencia}');
export const getListaPaises = DeliveredRestClient.getList<{ idioma: string }, { siglaPais: string; nomePais: string }>(
  'pais/{idioma}',
);

export const buscarBancos = AaiRestClient.getList<{ busca: string }, BankAbroad>('banco/busca/{busca}');
export const getBancoInternacional = AaiRestClient.get<{ banco: string }, BankAbroad>('banco/internacional/{banco}');
export const getBancoIntermediario = AaiRestClient.get<
  { moeda: string; banco: string },
  { textoSwiftBancoIntermediario?: string; nomeBancoIntermediario?: string }
>('banco/intermediario/{moeda}/{banco}');
/** Returns the holder's name of an account at the bank in Brazil. */
export const getAgenciaContaBrasil = AaiRestClient.get<{ agencia: string; conta: string }, { nomeTitular?: string } | undefined>(
  'banco/contaBrasil/{agencia}/{conta}',
);

/** All of a customer's beneficiaries. The type of transfer and the currency may be missing. */
export const getBeneficiarios = AaiRestClient.getList<
  { chave: string },
  Beneficiary & Partial<Pick<Template, 'codigoTipoTransferencia' | 'moedaTransferencia'>>
>('beneficiario/{chave}');
export const getListaBeneficiarios = AaiRestClient.getList<{ tipoTransferencia: string }, Beneficiary>(
  'transferencia/beneficiarios/{tipoTransferencia}',
);
export const getModelos = AaiRestClient.getList<ContaKey, Template>('transferencia/modelos/{siglaAgencia}/{numeroConta}');

export type TransferData = ContaKey & Omit<Draft, 'idLinhaSelecionada'>;
export const validaTransferencia = AaiRestClient.post<TransferData, ReadyTransfer>('transferencia/valida');
export const confirmaTransferencia = AaiRestClient.post<Transfer & { chaveLiberacao: string }, ReadyTransfer>(
  'transferencia/confirma',
  { changes: true },
);
export const cancelarTransferencia = AaiRestClient.post<{ textoContrato: string }, { textoContrato: string }>(
  'transferencia/cancela',
  {
    changes: true,
  },
);

/** The codes of the two lists. */
export const LIST_KIND = { recente: 1, futura: 4 } as const;
export const getListaTransferencias = AaiRestClient.get<
  ContaKey & { tipoLista: number; numeroDaPagina: number },
  { transferencias?: Transfer[] }
>('transferencia/lista/{siglaAgencia}/{numeroConta}/{tipoLista}/{numeroDaPagina}');

export const getReciboComprovanteTransferencia = AaiRestClient.get<{ textoReferencia: string }, ReadyTransfer>(
  'transferencia/recibo/{textoReferencia}',
);
export const downloadComprovanteTransferenciaPDF = AaiRestClient.getFile<{ textoReferencia: string }>(
  'transferencia/comprovante/{textoReferencia}',
);
