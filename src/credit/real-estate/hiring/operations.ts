import { gateway } from '@/core/request';

const imb = gateway('imb');

/** Absent amounts are those that the bank knows of the simulation. */
interface ValuesQuery {
  numeroSimulacao: string;
  numeroProposta: string;
  valorSolicitado?: string;
  valorImovel?: string;
  prazo?: number;
}

/** What the total effective cost is made of. Each `perc…` is a share of the whole loan. */
export interface CetData {
  valorLiberado?: string;
  percValorLiberado?: string;
  despesasVinculadas?: string;
  percDespesasVinculadas?: string;
  listaDespesa?: { nomeDespesa: string; valorDespesa: string }[];
  iof?: string;
  iofSeguros?: string;
  valorSeguro?: string;
  valorTotalEmprestimo?: string;
  percTotalEmprestimo?: string;
  somatorioParcelasCet?: string;
  valorSolicitado?: string;
  valorImovel?: string;
  valorParcela?: string;
  taxaJuros?: string;
  /** "1": to live in. */
  tipoImovel?: string;
  prazo?: number;
}
export interface SimulationValues extends CetData {
  cet?: string;
}
export const getSimulationValues = imb.post<ValuesQuery, SimulationValues>('v1/simulacoes/valores', {
  empty: 'A simulação não foi encontrada.',
});
