import { gateway, telling } from '@/core/request';

const imb = gateway('imb');

/** If amounts are missing, the bank takes those of the simulation. */
interface ValuesQuery {
  numeroSimulacao: string;
  numeroProposta: string;
  valorSolicitado?: string;
  valorImovel?: string;
  prazo?: number;
}

/** The parts of the total effective cost. Fields with `perc…` are percentages of the whole loan. */
export interface CetData {
  valorLiberado: string;
  percValorLiberado: string;
  despesasVinculadas: string;
  percDespesasVinculadas: string;
  listaDespesa?: { nomeDespesa: string; valorDespesa: string }[];
  iof: string;
  iofSeguros: string;
  valorSeguro: string;
  valorTotalEmprestimo: string;
  percTotalEmprestimo: string;
  somatorioParcelasCet: string;
  valorSolicitado: string;
  valorImovel: string;
  valorParcela: string;
  taxaJuros?: string;
  /** "1" if the customer will live there. */
  tipoImovel: string;
  prazo: number;
}
export interface SimulationValues extends CetData {
  cet?: string;
}
export const getSimulationValues = imb.post<ValuesQuery, SimulationValues>(
  'v1/simulacoes/valores',
  telling('prazo', 'A simulação não foi encontrada.'),
);
