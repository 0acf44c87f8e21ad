/*
 * Answers the individual sale's requests in the sandbox with calculated values, so the flow can be
 * run without the pension company. Simulations are made by a shared helper and looked up again by
 * their number when a suggestion is asked for. The recommended contribution comes from one
 * function, which keeps the negotiation data and the suggested simulation consistent.
 */
import { answer, cents, reais } from '@/sandbox';
import { refusal } from '../../shared/sandbox';
import { COMPANION, MINOR_SON, NESTLING, RIGHT_TERM } from '../covers/cover';
import {
  birthDayOf,
  dayOfAge,
  findSimulation,
  monthlyFor,
  monthsUntil,
  offerOf,
  priceCover,
  RULES,
  reserveForIncome,
  simulate,
} from '../sandbox';
import {
  consultEligibilityRiskRequest,
  getDataNegotiationCard,
  getRetrieveMissingValueRequest,
  getRulesEligibilitySurvivalProductRequisition,
  getSimulationIndividualFutureIncome,
  getSugestionCard,
  getTimeFrames,
  simulateBeneficyRiskRequisition,
} from './operations';

/**
 * Amounts are in cents, so card 3 gets 100 reais and the others 300. Number lets the comparison
 * hold even if the card arrives as text.
 */
const recommendedFor = (card: number) => (Number(card) === 3 ? 10_000 : 30_000);

/** By the investor's profile, starting with the conservative one. */
// biome-ignore format: a table
const DIRECTIONS = [[100, 0, 0, 0], [60, 25, 15, 0], [40, 20, 25, 15], [20, 20, 30, 30]];

/**
 * The missing amount never drops below zero: 300 recommended and 200 chosen gives 100, while 400
 * chosen gives 0. Pricing the companion cover without a sex is refused.
 */
export const answers = [
  answer(getRulesEligibilitySurvivalProductRequisition, () => ({ listaRegra: RULES })),
  answer(getDataNegotiationCard, ({ body }) => ({
    valorContribuicaoTotal: reais(recommendedFor(body.numeroCartao)),
  })),
  answer(getSimulationIndividualFutureIncome, (visit) => {
    const {
      numeroCartao: card,
      numeroIdadeSaida,
      numeroPrazoRenda: term,
      valorContribuicaoMensal = 0,
      valorRendaMensal,
      codigoPerfilInvestidor = 1,
    } = visit.body;
    const exit = dayOfAge(birthDayOf(visit.user), numeroIdadeSaida);
    // A desired income is worked out backwards: the income times the reserve factor for the term
    // gives the balance needed, and monthlyFor derives the contribution from it and the months
    // left until the exit date. Without an income, the contribution is used as sent.
    const monthly = valorRendaMensal
      ? monthlyFor(cents(valorRendaMensal) * reserveForIncome(term), monthsUntil(exit, visit.bank.clock.now()))
      : cents(valorContribuicaoMensal);
    // Profile codes start at 1 and the table at 0, so code 2 gives the second row. A code outside
    // the table falls back to the first, conservative row.
    return simulate(visit, {
      card,
      exit,
      term,
      monthly,
      initial: 0,
      direction: DIRECTIONS[codigoPerfilInvestidor - 1] ?? DIRECTIONS[0],
    });
  }),
  answer(getTimeFrames, () => ({ listaPrazo: [10, 15, 20] })),
  answer(getSugestionCard, (visit) => {
    const own = findSimulation(visit, visit.body.numeroSimulacao);
    // Copies the customer's simulation and replaces just the monthly amount, so the two offers
    // differ by nothing else that was entered.
    return simulate(visit, { ...own, monthly: recommendedFor(own.card) });
  }),
  answer(getRetrieveMissingValueRequest, ({ body }) => ({
    valorFaltante: reais(Math.max(0, cents(Number(body.valorContribuicaoTotal)) - cents(Number(body.valorContribuicao)))),
  })),
  answer(consultEligibilityRiskRequest, () => ({
    quantidadeErro: 0,
    retornoEletivoRisco: { listaCoberturaRisco: [NESTLING, COMPANION, MINOR_SON, RIGHT_TERM].map(offerOf) },
  })),
  answer(simulateBeneficyRiskRequisition, ({ body }) =>
    body.codigoCobertura === COMPANION && !body.textoSexo ? refusal('Informe o sexo do(a) companheiro(a).') : priceCover(body),
  ),
];
