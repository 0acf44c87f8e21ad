import { withSlashes } from '@/core/date';
import { countOf, inReais, Money, writeMoney } from '@/core/text';
import { type Detail, fact } from '@/journeys/pages/fact';
import { formatStringToPercent as percent } from './format';

/** A possible number of instalments and its cost. Amounts are in reais, rates in per cent. */
export interface Deadline {
  quantidadeParcela: number;
  valorParcela: number;
  percentualJuroMensal: number;
}

/**
 * The costs of a loan, for both a proposal's summary and a contract's details. The bank may leave out any of them, above all those
 * that the customer has chosen.
 */
export interface Figures extends Partial<Deadline> {
  valorSolicitado?: number;
  valorTotalFinanciado?: number;
  valorImpostoSobreOprFinanceiras?: number;
  valorSeguro?: number;
  valorTotalSomatorioParcela?: number;
  percentualJuroAnual?: number;
  percentualCustoEfetivoTotalMensal?: number;
  percentualCustoEfetivoTotalAnual?: number;
  /** "DD.MM.YYYY" */
  dataVencimentoPrimeiroParcela?: string;
  dataVencimentoUltimoParcela?: string;
}

/** The costs for one of the terms that the customer can choose. */
export type TermFigures = Figures & Deadline;

/** "12 x de R$ 94,56", or what is known of it. */
export function describeDeadline({ quantidadeParcela, valorParcela }: Partial<Deadline>): string {
  if (!quantidadeParcela) return '';
  return valorParcela ? `${quantidadeParcela} x de ${inReais(valorParcela)}` : countOf(quantidadeParcela, 'parcela');
}
/** An option of a list, with the amount at the right. */
export const termOption = ({ quantidadeParcela, valorParcela }: Pick<Deadline, 'quantidadeParcela' | 'valorParcela'>) => ({
  label: countOf(quantidadeParcela, 'parcela'),
  value: inReais(valorParcela),
});
export const monthly = (rate?: number) => (rate === undefined ? undefined : `${percent(rate)} a.m.`);
export const yearly = (rate?: number) => (rate === undefined ? undefined : `${percent(rate)} a.a.`);
/** An amount of zero isn't worth a row. */
export const given = (reais?: number) => (reais ? inReais(reais) : undefined);

/** The figures that everyone should read before signing. */
export const mainFigures = (figures: Figures): Detail[] => [
  ...fact('Parcelas', describeDeadline(figures)),
  ...fact(
    figures.quantidadeParcela !== 1 ? 'Primeira parcela' : 'Vencimento',
    withSlashes(figures.dataVencimentoPrimeiroParcela),
  ),
  ...fact('Juros', monthly(figures.percentualJuroMensal)),
  ...fact('Custo efetivo total', yearly(figures.percentualCustoEfetivoTotalAnual)),
  ...fact('Total a pagar', given(figures.valorTotalSomatorioParcela)),
];

/** What is financed besides the rest, for example the costs of a registry. The bank only tells the total. */
function expensesIn(figures: Figures): string | undefined {
  const { valorTotalFinanciado: total, valorSolicitado: asked } = figures;
  if (!total || !asked) return undefined;
  const known = [asked, figures.valorImpostoSobreOprFinanceiras, figures.valorSeguro];
  const rest = Money.minus(Money.cents(total), Money.sum(known.map((part = 0) => Money.cents(part))));
  return rest > 0 ? writeMoney(rest) : undefined;
}

/** The financed total, and what it consists of. */
export const financedFigures = (figures: Figures): Detail[] => [
  ...fact('Valor solicitado', given(figures.valorSolicitado)),
  ...fact('IOF', given(figures.valorImpostoSobreOprFinanceiras)),
  ...fact('Seguro', given(figures.valorSeguro)),
  ...fact('Outras despesas', expensesIn(figures)),
  ...fact('Total financiado', given(figures.valorTotalFinanciado)),
];

/** For a label that already names the period. */
export const rate = (percentage?: number) => percentage !== undefined && percent(percentage);

export const rateFigures = (figures: Figures): Detail[] => [
  ...fact('Juros ao mês', rate(figures.percentualJuroMensal)),
  ...fact('Juros ao ano', rate(figures.percentualJuroAnual)),
  ...fact('CET ao mês', rate(figures.percentualCustoEfetivoTotalMensal)),
  ...fact('CET ao ano', rate(figures.percentualCustoEfetivoTotalAnual)),
];

export const longestFirst = <T extends Pick<Deadline, 'quantidadeParcela'>>(terms: T[]) =>
  [...terms].sort((one, other) => other.quantidadeParcela - one.quantidadeParcela);

const MOST_FEATURED = 5;

/**
 * The few terms that are shown first: the longest one, and others that are whole years shorter. If there are none, simply the
 * longest ones.
 */
export function featuredTerms<T extends { quantidadeParcela: number }>(terms: T[] = []): T[] {
  const falling = longestFirst(terms);
  if (falling.length <= MOST_FEATURED) return falling;
  const yearsApart = falling.filter(({ quantidadeParcela }) => (falling[0].quantidadeParcela - quantidadeParcela) % 12 === 0);
  return (yearsApart.length > 1 ? yearsApart : falling).slice(0, MOST_FEATURED);
}
