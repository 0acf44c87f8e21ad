/*
 * Defines the individual pension sale: the data it collects, the rules that depend on that data
 * and the order of its screens. The screens pass one draft along, and simulateIncome turns its
 * current state into a simulation that is saved back into it. Steps with a condition are skipped
 * when the draft makes them pointless. The last step hands over to the shared hiring code.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { type Cents, isNo, Money } from '@/core/text';
import { defineQuote } from '@/insurance';
import type { InvestorProfile } from '../../../investments/profile/operations';
import { askToCancel } from '../askToCancel';
import { healthStep } from '../covers/health';
import type { SaleDraft } from '../draft';
import { hiring } from '../hiring/hiring';
import { readOffer, type Simulation } from '../operations';
import { getSimulationIndividualFutureIncome, type Negotiation } from './operations';

/** A product for which only the contribution can be entered. */
const BY_AMOUNT_ONLY = 3;

export interface IndividualDraft extends SaleDraft {
  dataNegotiation: Negotiation;
  /**
   * Decides what amountInvested means, so the two must change together.
   */
  ContributionOrDesired?: 'contributionAmount' | 'desiredIncome';
  /** The contribution or the desired income, in cents per month. */
  amountInvested?: Cents;
  exitAge?: number;
  /** The number of years for which the income is paid. */
  rightTermYearChoose: number;
}

export const isByAmountOnly = ({ card }: SaleDraft) => card?.numeroIdentificadorCartao === BY_AMOUNT_ONLY;
export const isByIncome = (draft: IndividualDraft) => draft.ContributionOrDesired === 'desiredIncome';

/** Customers who have refused to answer, or for whom this is unknown, count as conservative. */
export const profileCodeOf = ({ indicadorRecusaRespostaQuestionario: refusal, codigoPerfil }: InvestorProfile) =>
  isNo(refusal) ? codigoPerfil : 1;

/**
 * Sends the amount under one of two names, chosen by the kind of entry. With 30000 cents, a
 * contribution goes as valorContribuicaoMensal 300 and a desired income as valorRendaMensal 300.
 * Nothing is saved here; the screens store the result when the customer goes on.
 */
export async function simulateIncome(draft: IndividualDraft): Promise<Simulation> {
  const { amountInvested = 0 } = draft;
  const simulated = await getSimulationIndividualFutureIncome({
    numeroCartao: draft.card?.numeroIdentificadorCartao ?? 0,
    codigoPerfilInvestidor: draft.codeInvestorprofile,
    numeroIdadeSaida: draft.exitAge ?? 0,
    numeroPrazoRenda: draft.rightTermYearChoose,
    [isByIncome(draft) ? 'valorRendaMensal' : 'valorContribuicaoMensal']: Money.reais(amountInvested),
  });
  return readOffer(simulated);
}

/**
 * With a recommendation of 300 reais, 20000 cents qualifies and 30000 doesn't. An entry by income
 * is excluded, because its amount is an income and can't be compared with a contribution.
 */
const isBelowSuggestion = (draft: IndividualDraft) =>
  !isByIncome(draft) && (draft.amountInvested ?? 0) < Money.cents(draft.dataNegotiation.valorContribuicaoTotal);

/**
 * The order carries data: the value step saves the first simulation, the suggestion compares
 * against it, and the term step replaces it. Covers come after that because they are priced for
 * the id of the final simulation. Steps with the same number share one stage of the progress.
 */
export const individualSale = defineQuote<IndividualDraft>({
  title: 'Novo plano',
  askToLeave: askToCancel,
  leave: KovBundleNavigation.closeBundle,
  steps: [
    { name: 'InvestmentSales', number: 1 },
    { name: 'TypeOfContribution', number: 2, applies: (draft) => !isByAmountOnly(draft) },
    { name: 'ValueOfContribution', number: 2 },
    { name: 'SuggestedContribution', number: 2, applies: isBelowSuggestion },
    { name: 'FutureIncomeSimulation', number: 3 },
    { name: 'RiskCoverSimulation', number: 4 },
    healthStep(4),
    { name: 'SaleSummary', number: 5 },
  ],
  hiring,
});
