export interface Coverage {
  /** "B" for a benefit, "C" for a coverage. */
  tipoVantagem: string;
  titulo: string;
  descricao: string;
}

/** Insurance that repays the loan if the customer can't. Amounts are in reais. */
export interface InsurancePlan {
  codigoPlanoSeguro: number;
  nomePlano: string;
  valorSeguro: number;
  /** The instalment including the premium. */
  valorParcela: number;
  coberturaVantagem?: { coberturasEVantagens?: Coverage[] };
}

const BenefitDescription: Record<string, string | undefined> = { B: 'BENEFÍCIO', C: 'COBERTURA' };
export const getBenefitDescription = (code: string) => BenefitDescription[code];

export const itemsOf = ({ coberturaVantagem }: InsurancePlan, kind: 'B' | 'C') =>
  (coberturaVantagem?.coberturasEVantagens ?? []).filter(({ tipoVantagem }) => tipoVantagem === kind);

export function coverageText(plan: InsurancePlan): string {
  const [coverages, benefits] = [itemsOf(plan, 'C').length, itemsOf(plan, 'B').length];
  return (coverages ? `+${coverages} coberturas\n` : '') + (benefits ? `+${benefits} vantagens` : '');
}
