/*
 * Plays the pension company's part in the sale of a plan for a child, answering each request from
 * data kept in the sandbox. A simulation has to come first: its terms, with amounts in cents, are
 * kept under a number, and the projection and the choice of funds use that number to find them
 * again. The suggested funds and the offered covers come from constants instead, so they are the
 * same for every simulation. A simulated goal ends in the same kind of simulation, with its end
 * counted from today and not from the child's age.
 */
import { shift } from '@/core/date/shift';
import { ANY, answer, type CustomerVisit, cents, reais } from '@/sandbox';
import { describeFunds, directionOf, refusal } from '../../shared/sandbox';
import { BY_CONTRIBUTION, MINOR_SON, NESTLING } from '../covers/cover';
import {
  BEST_DAY,
  dayOfAge,
  findSimulation,
  grownOnce,
  monthlyFor,
  monthsUntil,
  offerOf,
  priceCover,
  reserveOf,
  simulate,
} from '../sandbox';
import {
  getBestDebitDay,
  getListInvestmentSuggestion,
  postChooseRiskJunior,
  postCustomizeJuniorWallet,
  postFrameJunior,
  postGetJuniorProjection,
  postSelectJuniorRisk,
  postSimulateJunior,
  postSimulateRiskJunior,
  simulateYouthAccountRequisition,
  type WalletRequest,
} from './operations';

/**
 * The shares add up to 100. New simulations start with them, and the framing answer describes the
 * same ones, so what is suggested and what is kept agree.
 */
export const SUGGESTED = [60, 25, 15, 0];
export const CHILD_COVERS = [MINOR_SON, NESTLING].map(offerOf);
const JUNIOR = { card: 6, direction: SUGGESTED };
const EXIT_AGE = 21;

export function customize(visit: CustomerVisit<WalletRequest>) {
  const { numeroIdentificarSimulacao, listaInvestimentoContribuicao } = visit.body;
  // Replaces the direction of the kept simulation, so later readers of this number get the
  // customer's choice and no longer `SUGGESTED`. The shared array itself isn't changed.
  findSimulation(visit, numeroIdentificarSimulacao).direction = directionOf(listaInvestimentoContribuicao);
  return { listaInvestimentoContribuicao };
}

export const answers = [
  answer(getListInvestmentSuggestion, () => ({
    listaSugestao: [
      { textoTitulo: 'Para começar', valorSugestao: 100 },
      { textoTitulo: 'O mais escolhido', valorSugestao: 200 },
      { textoTitulo: 'Para ir longe', valorSugestao: 400 },
    ],
  })),
  answer(
    postSimulateJunior,
    (visit) => {
      const { body, bank } = visit;
      const exit = dayOfAge(body.dataNascimentoJunior ?? '', EXIT_AGE);
      const initial = cents(body.valorContribuicaoExtraInicio);
      // A projected reserve of 0, which `simulateJunior` sends by default, is falsy and keeps the
      // entered contribution. Any other reserve overrides it with the contribution needed on top
      // of the initial value.
      const monthly = body.valorReservaProjetado
        ? monthlyFor(cents(body.valorReservaProjetado), monthsUntil(exit, bank.clock.now()), initial)
        : cents(body.valorContribuicaoMensal);
      const terms = { ...JUNIOR, exit, monthly, initial, planType: body.textoTipoPlano };
      return simulate(visit, terms, 'numeroIdentificarSimulacao');
    },
    {
      fields: {
        numeroIdentificarSimulacao: 0,
        textoFuncionario: ANY,
        textoTipoPlano: ANY,
        dataNascimentoJunior: ANY,
        dadoProponente: ANY,
      },
    },
  ),
  answer(postGetJuniorProjection, (visit) => {
    const terms = findSimulation(visit, visit.body.numeroIdentificarSimulacao);
    const now = visit.bank.clock.now();
    const months = monthsUntil(terms.exit, now);
    const years = terms.exit.getFullYear() - now.getFullYear();
    // One balance for each calendar year, both ends included; the last uses all `months`. A child
    // born on 10/03/2020 and simulated on 15/05/2026 gives 15 years and 16 balances, but fewer
    // than 180 months, so the first would be negative without `Math.max`.
    const listaProjecao = Array.from({ length: years + 1 }, (_, year) => ({
      valorSaldoProjetado: reais(reserveOf(terms, Math.max(0, months - 12 * (years - year)))),
    }));
    return { textoRespostaAdquirirProjecao: { listaProjecao } };
  }),
  answer(postFrameJunior, ({ bank }) => ({
    textoRespostaEnquadramento: { listaInvestimento: describeFunds(SUGGESTED, bank.clock.now()) },
  })),
  answer(postCustomizeJuniorWallet, (visit) => ({ textoRespostaIndividualizarCarteira: customize(visit) }), {
    fields: { quantidadeInvestimentoContribuicao: ANY },
  }),
  answer(postChooseRiskJunior, () => ({
    textoRespostaEletivoRisco: {
      listaEletivo: CHILD_COVERS.map(() => ({ codigoEletivo: 'S' })),
      quantidadeListaEletivo: CHILD_COVERS.length,
    },
  })),
  answer(postSelectJuniorRisk, ({ body }) => ({ textoRespostaSelecionarRisco: body })),
  answer(postSimulateRiskJunior, ({ body }) => {
    const { valorContribuicaoRisco: valorContribuicao, ...rest } = priceCover({
      codigoCobertura: body.numeroIdentificarTipoBeneficio,
      textoTipoSimulacao: BY_CONTRIBUTION,
      valor: body.valorContribuicaoRisco,
    });
    return { textoRespostaSimularRisco: { valorContribuicao, ...rest } };
  }),
  answer(getBestDebitDay, () => ({ numeroMelhorDiaDebito: BEST_DAY })),
  answer(
    simulateYouthAccountRequisition,
    (visit) => {
      const { option, value, yearConquests } = visit.body;
      if (yearConquests > EXIT_AGE) return refusal(`O prazo de um objetivo vai até ${EXIT_AGE} anos.`);
      const [goal, months] = [cents(value), 12 * yearConquests];
      // Option 1 spreads the goal over the months. Otherwise one payment has to grow into it,
      // rounded up to a whole cent so that it doesn't fall short. Ten years count as 120 months.
      const paying =
        option === 1
          ? { monthly: monthlyFor(goal, months), initial: 0 }
          : { monthly: 0, initial: Math.ceil(goal / grownOnce(months)) };
      return simulate(visit, { ...JUNIOR, ...paying, exit: shift(visit.bank.clock.now(), yearConquests, 'y') });
    },
    { fields: { objective: ANY, dateBirthday: ANY, cpf: ANY, name: ANY, surname: ANY } },
  ),
];
