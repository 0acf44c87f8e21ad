import { service } from '@/core/request';

export interface MonthYield {
  /** "2026-05" */
  mesReferencia: string;
  percentualRentabilidade: number;
}

/** By month, oldest first. */
export interface Profitability {
  listaRentabilidade?: MonthYield[];
  listaRentabilidadeCDI?: MonthYield[];
  /** Only for single investments, and not for pension plans. */
  percentualVolatilidade?: number;
  dataCalculo: string;
}

const yields = service('ServicoRentabilidadeVolatilidade');

/** If there are no data, the server sends an empty list instead of a record. */
const row = { read: (answer: Profitability | never[]) => (Array.isArray(answer) ? null : answer) };

export const requestProfitabilityVolatility = yields.get<
  { codigoProduto: number; codigoModalidade: number; textoSubModalidade: string },
  Profitability | null,
  Profitability | never[]
>('listarRentabilidadeVolatilidadePorAtivo', row);

export const requestTotalProfitabilityVolatility = yields.get<void, Profitability | null, Profitability | never[]>(
  'listarRentabilidadeVolatilidade',
  row,
);
