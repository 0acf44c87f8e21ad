import { matchesText } from '@/design-system/search/matchesText';
import type { Fund } from '../operations';

/** The accepted codes for each field of a fund, as texts. An empty list accepts all funds. */
export type FundQuery = Partial<Record<'codigoTipoFamiliaFundo' | 'codigoTipoRiscoFundo', string[]>>;

const byYield =
  (key: 'percentualRentabilidadePrimeiroAno' | 'percentualRentabilidadeMes') =>
  (a: Fund, b: Fund): number =>
    b[key] - a[key];

export const SORTS = {
  year: { label: 'Rentabilidade em 12 meses', compare: byYield('percentualRentabilidadePrimeiroAno') },
  month: { label: 'Rentabilidade no mês', compare: byYield('percentualRentabilidadeMes') },
  risk: { label: 'Menor risco', compare: (a: Fund, b: Fund) => a.codigoTipoRiscoFundo - b.codigoTipoRiscoFundo },
  least: { label: 'Menor aplicação mínima', compare: (a: Fund, b: Fund) => a.valorAplicacaoMinimo - b.valorAplicacaoMinimo },
};

export interface FundFilter {
  query: FundQuery;
  /** In reais. Only shows funds whose minimum investment is at least this high. */
  initialValue: number;
  currentSort: keyof typeof SORTS;
}

export const NO_FILTER: FundFilter = { query: {}, initialValue: 0, currentSort: 'year' };

export const filterFunds = (funds: Fund[], { query, initialValue, currentSort }: FundFilter, search = ''): Fund[] =>
  funds
    .filter((fund) => fund.valorAplicacaoMinimo >= initialValue && matchesText(search, fund.nomeReduzidoFundo))
    .filter((fund) =>
      Object.entries(query).every(([key, codes]) => codes.length === 0 || codes.includes(String(fund[key as keyof FundQuery]))),
    )
    .sort(SORTS[currentSort].compare);

export const getFilterQuantity = ({ query, initialValue }: FundFilter) =>
  Object.values(query).flat().length + Number(initialValue > 0);

export const filterEventsOf = ({ query, initialValue }: FundFilter): string[] => [
  ...(initialValue > 0 ? ['Filtrou por valor inicial'] : []),
  ...(query.codigoTipoRiscoFundo?.length ? ['Filtrou por risco'] : []),
  ...(query.codigoTipoFamiliaFundo?.length ? ['Filtrou por categoria'] : []),
];

/** Funds belong to the same family if it has the same name. The first code found is used for it. */
export const getFundFamilies = (funds: Fund[]) =>
  funds
    .filter((fund, place) => funds.findIndex((other) => other.textoTipoFamiliaFundo === fund.textoTipoFamiliaFundo) === place)
    .map((fund) => ({ name: fund.textoTipoFamiliaFundo, cod: fund.codigoTipoFamiliaFundo }));
