import type { InvestorProfile } from './operations';

/** The highest risk that suits each profile, by its code. Risks go from 10 (very low) to 50 (very high). */
const HIGHEST_RISK: Record<number, number | undefined> = { 1: 20, 2: 30, 3: 40, 4: 50 };

/** 0 without a profile, so that no product suits the customer. */
export const highestRiskOf = ({ codigoPerfil }: Pick<InvestorProfile, 'codigoPerfil'>): number => HIGHEST_RISK[codigoPerfil] ?? 0;
