import { recordIn, service, withMembers } from '@/core/request';
import { compareCodes } from '@/core/text';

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

/** Our names for the lists and what they contain. The bank may call it something else. */
const listsIn = withMembers({ listaRentabilidadeCDI: /^lista.*cdi/i, listaRentabilidade: /^lista(?!.*cdi)/i });
const yieldIn = withMembers({
  mesReferencia: /^(mes|data|periodo)/i,
  percentualRentabilidade: /^(percentual|valor|rentabilidade)/i,
});

/** The bank may write a month as "2026-05", as one of its days, or as "05/2026". */
function monthIn(text = ''): string | undefined {
  const [, year, month] = /^(\d{4})-(\d{2})/.exec(text) ?? [];
  const [, otherMonth, otherYear] = /(\d{2})[/.](\d{4})$/.exec(text) ?? [];
  return year || otherYear ? `${year ?? otherYear}-${month ?? otherMonth}` : undefined;
}

/** A yield only counts if the bank says for which month. */
const dated = (all?: object[]) =>
  all
    ?.map(yieldIn)
    .flatMap(({ mesReferencia, percentualRentabilidade }): MonthYield[] => {
      const month = monthIn(mesReferencia);
      return month ? [{ mesReferencia: month, percentualRentabilidade }] : [];
    })
    .sort((one, other) => compareCodes(one.mesReferencia, other.mesReferencia));

const hasYields = (record: object) => {
  const { listaRentabilidade, listaRentabilidadeCDI } = listsIn(record);
  return [listaRentabilidade, listaRentabilidadeCDI].some(Array.isArray);
};

/** If there are no data, the server sends an empty list instead of a record. It may also put the record into another one. */
const row = {
  read(sent: Profitability | never[]): Profitability | null {
    if (Array.isArray(sent) || !sent) return null;
    const answer = recordIn<Profitability>(sent, hasYields) ?? {};
    const { listaRentabilidade, listaRentabilidadeCDI } = listsIn(answer);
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
