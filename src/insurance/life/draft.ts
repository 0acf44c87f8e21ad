import type { QuoteDraft } from '../quote/product';
import type { InfoClient, LifePlan, LifeQuote, QuoteKey } from './records';

export interface LifeDraft extends QuoteDraft {
  /** The customer came by the offer in the central. */
  isOffered?: boolean;
  infoClient?: InfoClient;
  /** What the calculator has worked out, and what the customer has taken of it to the plans. */
  calculated?: { valorCapitalSugerido: number; textoExplicacao?: string };
  wanted?: { valorCapital: number };
  plan?: LifePlan;
  objectLifeInsuranceQuote?: LifeQuote;
}

/** For the steps after the plans. */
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
