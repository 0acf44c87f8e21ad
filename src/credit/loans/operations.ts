import { KovError } from '@/core/errors';
import { gateway, having, telling } from '@/core/request';
import { isYes } from '@/core/text';
import type { ContractKey } from '../contracts/operations';
import type { LoanSlip } from '../repayment/operations';

// Amounts are in reais, days "DD.MM.YYYY".

const cdc = gateway('cdc');

export const loadLimit = cdc.post<void, { valorLimiteDisponivel: number }>(
  'v1/limiteCredito/consultar',
  telling('valorLimiteDisponivel'),
);

export const loadToken = cdc.post<void, string, { token: string }>('v1/token/obter', { read: ({ token }) => token });

/** Values of `indicadorPermitidoCancelamento`, converted to upper case. */
export const StatePayment = {
  /** The money has already been paid out, so the customer returns it with a payment slip. */
  STATE_PAYMENT_CREDIT: 'P',
  STATE_PAYMENT_NOT_CREDIT: 'S',
  DEFAULT_STATE_PAYMENT: 'N',
} as const;

/** What the list of loans doesn't tell about one of them. */
export interface MoreDetails {
  indicadorPermitidoCancelamento: string;
  /** For example "Em dia". */
  textoEstadoContrato: string;
}
export const loadMoreDetail = cdc.post<ContractKey, MoreDetails>('v1/detalharOperacao/consulta', {
  empty: 'Erro ao consultar operação.',
});

/** Data of a loan that hasn't been paid out yet. */
export const loadLoanInfo = cdc.post<
  ContractKey,
  { valorSolicitado: number; quantidadeParcela: number; dataContratacao: string }
>('v1/cancelamento/consultar', telling('valorSolicitado', 'Erro ao consultar operação.'));

/** Either the loan has been cancelled, or it will be once the slip is paid. */
export interface Cancellation {
  indicadorEfetivacaoTransacao: string;
  bloqueto?: LoanSlip;
}
export const cancelOperation = cdc.post<ContractKey, Cancellation>('v1/cancelamento/efetivar', {
  signed: true,
  check({ indicadorEfetivacaoTransacao: isCancelled, bloqueto }) {
    if (!isYes(isCancelled) && !bloqueto)
      throw new KovError('O empréstimo não foi cancelado. Fale com o seu gerente.', { nothingDone: true });
  },
  ...having('indicadorEfetivacaoTransacao'),
});
export const findCancellation = cdc.post<ContractKey, Cancellation>('v1/cancelamento/situacao');
