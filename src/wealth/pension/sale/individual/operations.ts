/*
 * Declares the requests that the individual sale makes to the pension company and how their
 * answers are reduced to what the screens use. Names in braces in a path match fields of the
 * request. Missing lists become empty ones, so callers needn't tell the two apart. Amounts in
 * these requests are in reais, while the app works in cents, so callers convert before sending.
 */
import { mayFindNothing } from '@/core/request';
import { checkCount, pension } from '../../shared/answers';
import type { CoverOffer, CoverRequest, WireCover } from '../covers/cover';
import { readOffer, type Simulated, type Simulation, type WireSimulation } from '../operations';

type OfCard = { numeroCartao: number };
type OfSimulation = { numeroSimulacao: number };

type Rules = { listaRegra?: string[] };
export const getRulesEligibilitySurvivalProductRequisition = pension.post<OfCard, string[], Rules>(
  'v1/vendas/regras-elegibilidade',
  { read: (answer) => answer.listaRegra ?? [] },
);

/**
 * The figure is in reais. It has to be converted before it is compared with an amount from the
 * draft, which is in cents.
 */
export interface Negotiation {
  /** The monthly contribution recommended for this product. */
  valorContribuicaoTotal: number;
}
export const getDataNegotiationCard = pension.get<OfCard, Negotiation>('v1/vendas/cartoes/{numeroCartao}/negociacao');

/** Contains either the contribution or the desired income. */
interface IncomeRequest extends OfCard {
  codigoPerfilInvestidor?: number;
  numeroIdadeSaida: number;
  numeroPrazoRenda: number;
  valorContribuicaoMensal?: number;
  valorRendaMensal?: number;
}
/**
 * Returns the simulation as received, and simulateIncome turns it into offer data with readOffer.
 * The suggestion request below does that step itself.
 */
export const getSimulationIndividualFutureIncome = pension.post<IncomeRequest, WireSimulation, Simulated>(
  'v1/vendas/individual/simulacao',
  { read: (answer) => answer.textoRespostaSimular },
);

/**
 * An empty list is a valid result here; the screen then offers the term that is already in the
 * draft.
 */
export const getTimeFrames = pension.get('v1/vendas/individual/prazos', {
  read: (answer: { listaPrazo?: number[] }) => answer.listaPrazo ?? [],
});

export const getSugestionCard = pension.post<OfSimulation, Simulation, Simulated>('v1/vendas/individual/sugestao', {
  read: (answer) => readOffer(answer.textoRespostaSimular),
});

/**
 * Both inputs and the result are in reais, and the caller displays the result without converting
 * it.
 */
export const getRetrieveMissingValueRequest = pension.get<
  { valorContribuicao: number; valorContribuicaoTotal: number },
  number,
  { valorFaltante: number }
>('v1/vendas/individual/valor-faltante', { read: (answer) => answer.valorFaltante });

export const consultEligibilityRiskRequest = pension.get<
  OfSimulation,
  CoverOffer[],
  { retornoEletivoRisco?: { listaCoberturaRisco?: CoverOffer[] } }
>('v1/vendas/simulacoes/{numeroSimulacao}/riscos', {
  check: checkCount,
  // Either level of the answer may be absent, and both cases count as no covers on offer.
  read: (answer) => answer.retornoEletivoRisco?.listaCoberturaRisco ?? [],
});

/**
 * The request must name the sex for the companion cover, since the price depends on it.
 */
export const simulateBeneficyRiskRequisition = pension.post<CoverRequest, WireCover>(
  'v1/vendas/individual/risco',
  mayFindNothing,
);
