import { gateway, having, telling } from '@/core/request';
import type { LoanSlip, SlipExistence } from '../repayment/operations';
import { existenceOf } from '../repayment/operations';

// The billing system sends amounts and dates already formatted.

const bills = gateway('cop-boleto');

interface FinancingKey {
  numeroOperacao: string;
  codigoFormaReposicaoParcela: number;
  codigoEstadoOperacao: number;
}
export interface Financing extends FinancingKey {
  nomeLinhaCredito: string;
}
export const listActiveOperations = bills.post<void, { listaOperacao?: Financing[] }>('v1/listarOperacoesAtivas/listar');

export interface FinancingSummary {
  /** False if the instalments are debited from the account. Only overdue ones have a bill then. */
  billIndicator: boolean;
  totalVencValue?: string;
  parcelVencDate?: string;
  nextValue?: string;
  nextDate?: string;
}
export const getResume = bills.post<FinancingKey, FinancingSummary>(
  'v1/resumoFinanciamento/resumo',
  telling('billIndicator', 'Erro ao consultar o resumo do financiamento.'),
);

export const verifyBillExists = bills.post<Pick<FinancingKey, 'numeroOperacao'>, ReturnType<typeof existenceOf>, SlipExistence>(
  'v1/verificarExistenciaBoleto/verificar',
  { read: existenceOf },
);

/** Issues a bill for all overdue instalments, or for the next one. It replaces an earlier unpaid bill. */
export const getBill = bills.post<Pick<FinancingKey, 'numeroOperacao'> & { indicadorParcelaVencida: string }, LoanSlip>(
  'v1/emitirBoletoPagamento/emitir',
  { changes: true, ...having('codigoLinhaBloqueto', 'O boleto não foi emitido.') },
);
