/*
 * Answers the education requests in the sandbox, without the pension company. Each entry ties a
 * request to a function that builds the reply from its body and the sandbox bank's clock. Funds
 * and their yields are split over two replies, as the sale expects, and both are built from the
 * same suggested portfolio so that the ids match.
 */
import { answer, cents } from '@/sandbox';
import { describeFunds, refusal } from '../../shared/sandbox';
import { CHILD_COVERS, customize, SUGGESTED } from '../junior/sandbox';
import { BEST_DAY, dayOfAge, monthlyFor, monthsUntil, priceCover, productOf, reserveForIncome, simulate } from '../sandbox';
import {
  getBestEducationDebitDay,
  postConsultFundRentabilityBySimulation,
  postCustomizeSuggestedPortfolioJuniorEducation,
  postFrameProductJuniorEducation,
  postSimulateEducationRisk,
  postSimulateJuniorEducation,
  postValidateJuniorData,
} from './operations';

export const answers = [
  answer(postValidateJuniorData, ({ body, asker }) =>
    body.cpf === asker.document ? refusal('Informe o CPF da criança, e não o seu.') : { quantidadeErro: 0 },
  ),
  answer(postSimulateJuniorEducation, (visit) => {
    // Only the monthly fee needs converting, from reais to cents.
    const { numeroCartao: card, dataNascimentoJunior, valorMensalidade, numeroAnoCurso: term } = visit.body;
    // The plan ends when the child reaches the exit age of the chosen product. An unknown card
    // counts as age 0.
    const exit = dayOfAge(dataNascimentoJunior, productOf(card)?.exitAge ?? 0);
    // The fee is first scaled by a factor for the years of the course, then turned into a monthly
    // contribution over the months left until the exit day.
    const monthly = monthlyFor(cents(valorMensalidade) * reserveForIncome(term), monthsUntil(exit, visit.bank.clock.now()));
    return simulate(visit, { card, exit, monthly, initial: 0, direction: SUGGESTED });
  }),
  answer(postFrameProductJuniorEducation, ({ bank }) => ({
    textoRespostaSimular: {
      listaInvestimento: describeFunds(SUGGESTED, bank.clock.now()).map(
        ({ valorRentabilidadeDozeMeses: _apart, ...fund }) => fund,
      ),
      listaCoberturaRisco: CHILD_COVERS,
    },
  })),
  answer(postConsultFundRentabilityBySimulation, ({ bank }) => ({
    listaRentabilidade: describeFunds(SUGGESTED, bank.clock.now()).map(({ id, valorRentabilidadeDozeMeses }) => ({
      id,
      valorRentabilidadeDozeMeses,
    })),
  })),
  answer(postSimulateEducationRisk, ({ body }) => ({ respostaCalculoBeneficio: priceCover(body) })),
  answer(postCustomizeSuggestedPortfolioJuniorEducation, (visit) => ({ retornoCarteira: customize(visit) })),
  answer(getBestEducationDebitDay, () => ({ numeroMelhorDiaDebito: BEST_DAY })),
];
