import { service } from '@/core/request';

export interface MonthYield {
  /** "2026-05" */
  mesReferencia: string;
  percentualRentabilidade: number;
}

/** Month by month, the oldest first. */
export interface Profitability {
  listaRentabilidade?: MonthYield[];
  listaRentabilidadeCDI?: MonthYield[];
  percentualVolatilidade?: number;
  dataCalculo?: string;
}

const yields = service('ServicoRentabilidadeVolatilidade');

/** Without any entries the service answers an empty list in place of the record. */
const row = { read: (answer: Profitability | never[]) => (Array.isArray(answer) || !answer ? null : answer) };

export const requestProfitabilityVolatility = yields.get<
  { codigoProduto: number; codigoModalidade: number; textoSubModalidade: string },
  Profitability | null,
  Profitability | never[]
>('listarRentabilidadeVolatilidadePorAtivo', row);

export const requestTotalProfitabilityVolatility = yields.get<void, Profitability | null, Profitability | never[]>(
  'listarRentabilidadeVolatilidade',
  row,
);
