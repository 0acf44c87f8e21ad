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

export interface Renewable extends ContractKey {
  valorSolicitado: number;
  percentualJuroMensal: number;
  valorParcela: number;
  valorSaldoDevedor: number;
}
interface Renewables {
  listaOperacaoRenegociado?: Renewable[];
  /** The part of the customer's salary that is still available for instalments, per month. */
  valorMargemConsignavel?: number;
}
export const listRenewable = cdc.post<OfLine, Renewables>('v1/renovacao/listarOperacoes', {
  ...list,
  list: 'listaOperacaoRenegociado',
});

interface Occurrence extends Omit<Renewable, 'valorParcela' | 'valorSaldoDevedor'> {
  valorRenegociadoRenegociado: number;
  valorPrestacaoRenegociado: number;
}
/** The same list for account holders, whose service uses other names. */
export const listRenegotiable = cdc.post<
  OfLine,
  Renewables,
  { listaOcorrenciaOperacao?: Occurrence[]; valorMargemConsignavel?: number }
>('v1/novaJornadaCDC/listarOperacoesRenegociacao', {
  list: 'listaOcorrenciaOperacao',
  ...list,
  read: ({ listaOcorrenciaOperacao, valorMargemConsignavel }) => ({
    valorMargemConsignavel,
    listaOperacaoRenegociado: listaOcorrenciaOperacao?.map((operation) => ({
      ...operation,
      valorSaldoDevedor: operation.valorRenegociadoRenegociado,
      valorParcela: operation.valorPrestacaoRenegociado,
    })),
  }),
});
