import { gateway } from '@/core/request';
import type { ContractKey } from '../contracts/operations';

// Amounts are in reais.

const cdc = gateway('cdc');
const list = { empty: 'Erro ao consultar as operações para renovação.' };

interface OfLine {
  codigoLinhaCredito: number;
}

/** With the line that would renew it. */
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
  /** What the payroll could still take in a month. */
  valorMargemConsignavel?: number;
}
export const listRenewable = cdc.post<OfLine, Renewables>('v1/renovacao/listarOperacoes', list);

interface Occurrence extends Omit<Renewable, 'valorParcela' | 'valorSaldoDevedor'> {
  valorRenegociadoRenegociado: number;
  valorPrestacaoRenegociado: number;
}
/** The same for account holders, under the names of their service. */
export const listRenegotiable = cdc.post<
  OfLine,
  Renewables,
  { listaOcorrenciaOperacao?: Occurrence[]; valorMargemConsignavel?: number }
>('v1/novaJornadaCDC/listarOperacoesRenegociacao', {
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
