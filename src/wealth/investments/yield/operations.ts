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
  percentualVolatilidade?: number;
  dataCalculo?: string;
}

const yields = service('ServicoRentabilidadeVolatilidade');

/** A yield only counts if the bank says for which month. */
const dated = (all?: MonthYield[]) => all?.filter(({ mesReferencia }) => /^\d{4}-\d{2}$/.test(mesReferencia));

/** If there are no data, the server sends an empty list instead of a record. */
const row = {
  read(answer: Profitability | never[]): Profitability | null {
    if (Array.isArray(answer) || !answer) return null;
    const { listaRentabilidade, listaRentabilidadeCDI } = answer;
    return { ...answer, listaRentabilidade: dated(listaRentabilidade), listaRentabilidadeCDI: dated(listaRentabilidadeCDI) };
  },
};

export const requestProfitabilityVolatility = yields.get<
  { codigoProduto: number; codigoModalidade: number; textoSubModalidade: string },
  Profitability | null,
  Profitability | never[]
>('listarRentabilidadeVolatilidadePorAtivo', row);

export const requestTotalProfitabilityVolatility = yields.get<void, Profitability | null, Profitability | never[]>(
  'listarRentabilidadeVolatilidade',
  row,
);
