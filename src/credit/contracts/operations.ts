import { gateway, telling } from '@/core/request';
import type { Figures } from '../shared/figures';

const cdc = gateway('cdc');

/** A loan or a proposal on the home. */
export interface Loan {
  numeroContratoOperacao: string;
  codigoLinhaCredito: number | string;
  textoLinhaCredito: string;
  /** In reais. */
  valorTotalFinanciadoContrato: number;
  quantidadeParcelaContrato: number;
  /** "S" for proposals, so no money has been lent yet. */
  indicadorProposta: string;
  numeroDocumentoOperacao: string;
}

/** A loan or a proposal in the customer's list. */
export interface CreditOperation extends Loan {
  codigoLinhaCredito: number;
  codigoEstadoAtualContrato: number;
}

/** The values of `codigoEstadoAtualContrato` for active and pending loans. */
const VALID_STATES = [2, 8, 10, 11, 20, 21];
export const hasEnded = ({ codigoEstadoAtualContrato }: CreditOperation) => !VALID_STATES.includes(codigoEstadoAtualContrato);

export interface CreditOperations {
  quantidadeOperacao?: number;
  listaOperacao?: CreditOperation[];
}
export const postListCreditOperations = cdc.post<
  { numeroContratoOperacao: number; indicadorListarProposta: string },
  CreditOperations
>('v3/listarOperacoesCredito/listar', telling('quantidadeOperacao', 'Erro ao consultar lista de operações.'));
export const listCreditOperations = () => postListCreditOperations({ numeroContratoOperacao: 0, indicadorListarProposta: 'C' });

export interface ContractKey {
  numeroContratoOperacao: string;
}
export interface OperationDetails extends CreditOperation, Figures {
  /** "DD.MM.YYYY" */
  dataContratacao: string;
  valorSaldoDevedor: number;
  nomeCliente: string;
  textoCpf?: string;
}
export const getOperationDetails = cdc.post<ContractKey, OperationDetails>(
  'v5/consultarDadosOperacao/consulta',
  telling('numeroContratoOperacao', 'Erro ao consultar operação.'),
);

export interface ReceiptTexts {
  listaTextoComprovante?: { textoComprovante?: string }[];
}
/** The loan that the customer is about to take. */
interface Hiring {
  numeroConvenio: number;
  valorSolicitado: number;
  quantidadeParcela: number;
  diaVencimento: number;
  dataPrimeiroParcela: string;
}
export interface OperationSummary extends ReceiptTexts {
  base64Comprovante?: string;
}
export const getSummary = cdc.post<ContractKey | Hiring, OperationSummary>('v2/comprovante/obterTexto', {
  empty: 'Erro ao consultar resumo da operação.',
});
export const listContractingTexts = cdc.post<ContractKey, ReceiptTexts>('v1/TextosComprovantesContratacao/listar', {
  empty: 'Erro.',
});

interface File {
  base64Comprovante: string;
}
const file = { empty: 'Erro ao consultar comprovante.', read: ({ base64Comprovante }: File) => base64Comprovante };
/** The receipt of a contract, in Base64. */
export const getReceiptPDF = cdc.post<ContractKey, string, File>('v1/comprovante/obterPdf', file);
export const getReceiptPNG = cdc.post<ContractKey, string, File>('v1/comprovante/obterPng', file);
