import { gateway } from '@/core/request';
import type { ContractKey, OperationDetails } from '../contracts/operations';
import type { LoanSlip } from '../repayment/operations';

// Amounts are in reais, days "DD.MM.YYYY".

const cdc = gateway('cdc');

export const loadLimit = cdc.post<void, { valorLimiteDisponivel?: number }>('v1/limiteCredito/consultar');

export const loadToken = cdc.post<void, string, { token?: string } | undefined>('v1/token/obter', {
  read: (answer) => answer?.token ?? '',
});

/** Values of `indicadorPermitidoCancelamento`, once in capitals. */
export const StatePayment = {
  /** The money has been paid out: it is given back by a slip. */
  STATE_PAYMENT_CREDIT: 'P',
  STATE_PAYMENT_NOT_CREDIT: 'S',
  DEFAULT_STATE_PAYMENT: 'N',
} as const;

export interface MoreDetails extends Pick<OperationDetails, 'textoLinhaCredito' | 'codigoLinhaCredito' | 'indicadorProposta'> {
  indicadorPermitidoCancelamento?: string;
  textoEstadoContrato?: string;
  valorSolicitado: number;
  valorSaldoDevedor: number;
  quantidadeParcelaContrato: number;
  quantidadeParcelaPaga: number;
  quantidadeParcelaAtraso: number;
  /** Absent when no instalment is open. */
  dataProximaParcela?: string;
  valorProximaParcela?: number;
}
export const loadMoreDetail = cdc.post<ContractKey, MoreDetails>('v1/detalharOperacao/consulta', {
  empty: 'Erro ao consultar operação.',
});

/** Of a loan whose money hasn't been paid out. */
export const loadLoanInfo = cdc.post<
  ContractKey,
  { valorSolicitado: number; quantidadeParcela: number; dataContratacao: string }
>('v1/cancelamento/consultar', { empty: 'Erro ao consultar operação.' });

/** Either the loan is cancelled, or it will be once the slip is paid. */
export interface Cancellation {
  indicadorEfetivacaoTransacao: string;
  bloqueto?: LoanSlip;
}
export const cancelOperation = cdc.post<ContractKey, Cancellation>('v1/cancelamento/efetivar', { signed: true });
export const findCancellation = cdc.post<ContractKey, Cancellation>('v1/cancelamento/situacao');
