import type { QuoteDraft } from '../quote/quote';
import type { InfoClient, LifePlan, LifeQuote, PremiumService, QuoteKey } from './records';

export interface LifeDraft extends QuoteDraft {
  /** The customer came from the offer in the insurance centre. */
  isOffered?: boolean;
  infoClient?: InfoClient;
  /** The calculator's result, and below the amount that the customer has taken over from it. */
  calculated?: { valorCapitalSugerido: number; textoExplicacao?: string };
  wanted?: { valorCapital: number };
  plan?: LifePlan;
  objectLifeInsuranceQuote?: LifeQuote;
  /** Null if the plan doesn't include it. */
  premiumService?: PremiumService | null;
}

/** For steps after choosing the plan. */
export function quoteOf({ objectLifeInsuranceQuote }: LifeDraft): LifeQuote {
  if (!objectLifeInsuranceQuote) throw new TypeError('No plan has been quoted yet');
  return objectLifeInsuranceQuote;
}

export function quoteKeyOf(draft: LifeDraft): QuoteKey {
  const { numeroCotacaoSeguro, numeroVersaoCotacao } = quoteOf(draft);
  return { numeroCotacaoSeguro, numeroVersaoCotacao };
}

export const LIFE_TAGS = {
  KovSegVidaBTMAlterarTelefone: 'svtel1',
  KovSegVidaBTMAlterarEmail: 'svema1',
  KovSegVidaBTMAlterarEndereco: 'svend1',
  KovSegVidaBTMParte3Enviada: 'svdps1',
};
