import { gateway } from '@/core/request';
import type { ContractKey } from '../contracts/operations';

// Amounts are in reais.

const cdc = gateway('cdc');
const list = { empty: 'Erro ao consultar as operações para renovação.' };

interface OfLine {
  codigoLinhaCredito: number;
}

/** The answer also contains the line that can renew the loan. */
export const consultRenewalPermission = cdc.post<
  ContractKey & { token: string },
  Partial<OfLine> & { indicadorPermiteRenovacao?: string }
>('v1/renovacao/verificarPermissao');

export const loadRules = cdc.post<void, { codeLine: number }, OfLine>('v1/renovacao/consultarRegras', {
  empty: 'Erro ao consultar as regras da renovação.',
  read: ({ codigoLinhaCredito }) => ({ codeLine: codigoLinhaCredito }),
});

interface Loan extends ContractKey {
  valorSolicitado: number;
  percentualJuroMensal: number;
}
interface LoanOfOthers extends Loan {
  valorParcela: number;
  valorSaldoDevedor: number;
}
interface LoanOfHolder extends Loan {
  valorPrestacaoRenegociado: number;
  valorRenegociadoRenegociado: number;
}
/** As the bank lists it, because the order returns it. Only account holders' loans have other names for the same amounts. */
export type Renewable = LoanOfOthers | LoanOfHolder;
interface Renewables {
  listaOperacaoRenegociado?: Renewable[];
  /** The part of the customer's salary that is still available for instalments, per month. */
  valorMargemConsignavel?: number;
}
export const listRenewable = cdc.post<OfLine, Renewables>('v1/renovacao/listarOperacoes', list);

/** For account holders. */
export const listRenegotiable = cdc.post<
  OfLine,
  Renewables,
  { listaOcorrenciaOperacao?: LoanOfHolder[]; valorMargemConsignavel?: number }
>('v1/novaJornadaCDC/listarOperacoesRenegociacao', {
  ...list,
  read: ({ listaOcorrenciaOperacao, valorMargemConsignavel }) => ({
    valorMargemConsignavel,
    listaOperacaoRenegociado: listaOcorrenciaOperacao,
  }),
});
