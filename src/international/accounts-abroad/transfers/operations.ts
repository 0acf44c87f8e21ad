import { AaiRestClient } from '../frame/AaiRestClient';
import type { Beneficiary, Draft } from './draft';

/** What leaves the account, and what arrives of it. */
export interface Exchanged {
  nomeMoedaDebito: string;
  valorDebito: number;
  nomeMoedaCredito: string;
  valorCredito: number;
}

export interface Simulation {
  peloValorDoCredito: Exchanged;
  peloValorDoDebito: Exchanged;
}

export interface Account {
  siglaAgencia: string;
  numeroConta: string;
}

export interface Transfer extends Exchanged {
  /** The bank's name for it. One that is still being booked has none. */
  textoContrato?: string;
  codigoTipoTransferencia: number;
  /** The key of the label that names its kind. */
  descricaoTipoTransferencia: string;
  /** "2026-12-31" */
  dataTransferencia: string;
  transferenciaAgendadaFutura: boolean | string;
  beneficiario: Beneficiary;
}

/** Accepted by the bank, which will carry it out once it is confirmed. */
export interface ReadyTransfer extends Transfer {
  textoContrato: string;
  valorTarifa: number;
  /** What leaves the account, with the fee. */
  valorTotalTransferencia: number;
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
  /** Its ABA code. */
  codigoCamaraCompensacaoBanco?: string;
}

export const getDadosSimuladosTransferencia = AaiRestClient.post<
  Account & { moeda: string; valor: number; data: string },
  Simulation
>('transferencia/simulacao');
export const getListaMoedas = AaiRestClient.get<
  { tipo: number; siglaAgencia: string },
  { codigoMoeda: string; nomeMoeda: string }[]
>('transferencia/moedas/{tipo}/{siglaAgencia}');
export const getListaPaises = AaiRestClient.get<{ idioma: string }, { siglaPais: string; nomePais: string }[]>('pais/{idioma}');

export const buscarBancos = AaiRestClient.get<{ busca: string }, BankAbroad[]>('banco/busca/{busca}');
export const getBancoInternacional = AaiRestClient.get<{ banco: string }, BankAbroad>('banco/internacional/{banco}');
export const getBancoIntermediario = AaiRestClient.get<
  { moeda: string; banco: string },
  { textoSwiftBancoIntermediario?: string; nomeBancoIntermediario?: string }
>('banco/intermediario/{moeda}/{banco}');
/** Whose account it is at the bank in Brazil. */
export const getAgenciaContaBrasil = AaiRestClient.get<{ agencia: string; conta: string }, { nomeTitular: string }>(
  'banco/contaBrasil/{agencia}/{conta}',
);

/** All of a customer, with the kind of transfer that reaches them. */
export const getBeneficiarios = AaiRestClient.get<
  { chave: string },
  (Beneficiary & Pick<Template, 'codigoTipoTransferencia' | 'moedaTransferencia'>)[]
>('beneficiario/{chave}');
export const getListaBeneficiarios = AaiRestClient.get<{ tipoTransferencia: string }, Beneficiary[]>(
  'transferencia/beneficiarios/{tipoTransferencia}',
);
export const getModelos = AaiRestClient.get<Account, Template[]>('transferencia/modelos/{siglaAgencia}/{numeroConta}');

export type TransferData = Account & Omit<Draft, 'idLinhaSelecionada'>;
export const validaTransferencia = AaiRestClient.post<TransferData, ReadyTransfer>('transferencia/valida');
export const confirmaTransferencia = AaiRestClient.post<ReadyTransfer & { chaveLiberacao: string }, ReadyTransfer>(
  'transferencia/confirma',
  { changes: true },
);
export const cancelarTransferencia = AaiRestClient.post<{ textoContrato: string }, { textoContrato: string }>(
  'transferencia/cancela',
  {
    changes: true,
  },
);

/** Of the timeline's two lists. */
export const LIST_KIND = { recente: 1, futura: 4 } as const;
export const getListaTransferencias = AaiRestClient.get<
  Account & { tipoLista: number; numeroDaPagina: number },
  { transferencias: Transfer[]; possuiMaisPaginas: boolean }
>('transferencia/lista/{siglaAgencia}/{numeroConta}/{tipoLista}/{numeroDaPagina}');

export const getReciboComprovanteTransferencia = AaiRestClient.get<{ textoReferencia: string }, ReadyTransfer>(
  'transferencia/recibo/{textoReferencia}',
);
/** A PDF in Base64. */
export const downloadComprovanteTransferenciaPDF = AaiRestClient.get<{ textoReferencia: string }, string>(
  'transferencia/comprovante/{textoReferencia}',
);
