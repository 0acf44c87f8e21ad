/*
 * Turns the chosen life plan into a quote and supplies what the plan screens show around it: help
 * ids, manual paths, amounts kept within limits and the premium section. The quote step takes
 * client and plan from the draft and hands back just the part it adds.
 */
import type { FigureSection } from '../../kit/Figures';
import type { LifeDraft } from '../draft';
import { createLifeQuote } from '../operations';
import type { LifePlan, PremiumService } from '../records';

/**
 * Fills up with zeros to five digits, so 12 becomes CLV00012.
 */
export const coverageHelpId = (code: number) => `CLV${String(code).padStart(5, '0')}`;

const MANUALS: Record<number, string> = { 4: '0400001444410', 5: '0400001444411' };

/**
 * Sets 4 and 5 have manuals of their own; any other number gets the fallback code.
 */
export function manualPath(codigoConjunto: number): string {
  const code = MANUALS[codigoConjunto] ?? '0400001444412';
  return `manual-assistencia/${code}/Manual%20Assistencia%20C%C3%B3d.%20AMA%20${code}.pdf`;
}

export const SET_WITH_PREMIUM_SERVICE = 6;

/** Limits the amount to the plan's minimum and maximum. */
export const withinLimits = (amount: number, plan: LifePlan) =>
  Math.min(Math.max(amount, plan.valorCapitalMinimo), plan.valorCapitalMaximo);

/**
 * Without a service the section keeps its title but has no rows.
 */
export const premiumSection = (service?: PremiumService | null): FigureSection => ({
  title: 'SERVIÇO PREMIUM',
  rows: service ? [{ label: service.textoItemDominio, description: service.textoItemAjuda }] : [],
});

export async function quotePlan({ infoClient, plan }: LifeDraft): Promise<Partial<LifeDraft>> {
  // Fails before any request, since the quote needs values from both.
  if (!infoClient || !plan) throw new TypeError('No plan has been chosen');
  const { codigoPlano, valorCapital } = plan;
  return {
    objectLifeInsuranceQuote: await createLifeQuote({
      codigoItemModalidade: infoClient.codigoItemModalidade,
      codigoPlano,
      valorCapital,
    }),
  };
}
