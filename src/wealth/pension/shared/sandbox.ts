/*
 * Answers the pension requests from a simulated customer's plans instead of a server, and offers
 * the helpers that do the sums. Most values are arrays with one number for each fund, matched to
 * FUNDS by place. A request's matricula leads through planIn to the plan, whose entries, direction
 * and dates then give the balances, grace period and fund lists. Amounts go through reais just
 * before they enter an answer.
 */
import { shift } from '@/core/date/shift';
import {
  ANY,
  addUp,
  answer,
  type Customer,
  type CustomerVisit,
  dayText,
  investing,
  openDues,
  pensions,
  reais,
  refuse,
} from '@/sandbox';
import {
  consultAvailableInvestmentRequest,
  consultContractInvestmentRequest,
  consultPepCustomer,
  detailEnrollmentRequest,
  doPostQuessel,
  enrollmentRequest,
  getScreenTexts,
  type OfPlan,
  planBalanceRequest,
} from './operations';

/**
 * The arrays from heldIn and in a plan's direction have the same order as FUNDS. Code here pairs
 * them by place alone, so filter or sort only after pairing.
 */
export const { contribute, FUNDS, heldIn } = pensions;
export type ByFund = pensions.ByFund;
export type HeldPlan = pensions.HeldPlan;
export type PlanTerms = pensions.PlanTerms;
type Fund = (typeof FUNDS)[number];

export const LEAST_CONTRIBUTION = 5000;
/**
 * A factor, not a rate. It agrees with the 6% a year that txtSimulacaoAporte promises in TEXTS, so
 * the two have to change together.
 */
export const YEARLY_GROWTH = 1.06;
const GRACE_DAYS = 60;

export const balanceOf = (plan: HeldPlan) => addUp(heldIn(plan));
/** As the bank's portfolio needs them for the yield, and the tax for what was paid in. */
export const movementsOf = ({ entries }: HeldPlan) =>
  entries.map(({ kind, date, parts, isCancelled }) => ({ kind, date, amount: addUp(parts), isCancelled }));
/**
 * Whole days left of the grace period. A plan that began 45.5 days ago counts as 45 days old and
 * has 15 left; from day 60 on, the result stays 0.
 */
export const graceOf = ({ began }: HeldPlan, now: Date) => Math.max(0, GRACE_DAYS - Math.floor((+now - +began) / 86_400_000));

/** Politically exposed, in this case. */
export const isExposed = ({ registration }: Customer) => Boolean(registration.isExposed);

/** How the pension company reports an error. */
export const refusal = (textoDescricaoErro: string): any => ({
  quantidadeErro: 1,
  quantidadeOcorrenciaErro: 1,
  listaErro: [{ textoDescricaoErro }],
});

/**
 * The number is compared as text, so a request may carry it as a number too. An unknown plan
 * throws a 404 refusal, so callers needn't check for undefined.
 */
export function findPlan({ customer }: { customer: Customer }, number: string): HeldPlan {
  const plan = customer.pensionPlans.find((each) => each.number === String(number));
  if (!plan) throw refuse(404, 'Plano não encontrado');
  return plan;
}

/** For answers about a person. */
export const ofPerson = { fields: { cpf: ANY } };

export const planIn = (visit: CustomerVisit<OfPlan>) => findPlan(visit, visit.body.matricula);

/** The yield over the last months, in per cent. */
export function yieldOver(fund: Fund, months: number, now: Date): number {
  // Counts back from the current month, which is included, and compounds the monthly rates. Two
  // months at 1% give 1.01 × 1.01 − 1, so 2.01 and not 2.
  const rates = Array.from({ length: months }, (_, back) => investing.rateIn(fund, shift(now, -back, 'M')));
  return Number(((rates.reduce((grown, rate) => grown * (1 + rate / 100), 1) - 1) * 100).toFixed(2));
}

/**
 * Brings the requested shares into the order of FUNDS. A fund that isn't mentioned gets 0, and if
 * an id comes twice, the first share counts. A share for an unknown id is ignored, so the rest
 * then has to reach 100 without it.
 */
export function directionOf(
  shares: { numeroIdentificadorUnicoInvestimento: number; numeroPercentualAlocacao: number }[],
): ByFund {
  const direction = FUNDS.map(
    ({ id }) => shares.find((each) => each.numeroIdentificadorUnicoInvestimento === id)?.numeroPercentualAlocacao ?? 0,
  );
  // The sum alone isn't enough: 120 and −20 also make 100, so negative shares are refused
  // separately.
  if (addUp(direction) !== 100 || direction.some((share) => share < 0)) throw refuse(422, 'A distribuição deve somar 100%');
  return direction;
}

export const describeFunds = (direction: ByFund, now: Date) =>
  FUNDS.map((fund, place) => ({
    id: fund.id,
    textoNomeInvestimento: fund.name,
    numeroTarifa: fund.fee,
    textoGravacaoRisco: fund.risk,
    valorRentabilidadeDozeMeses: yieldOver(fund, 12, now),
    percentualDirecionamento: direction[place],
  }));

/**
 * Splits the funds into two lists without overlap. A fund counts as contracted if it holds money
 * or receives part of the contributions: with nothing held but a direction of 30 it's contracted,
 * and with 0 for both it's available.
 */
function fundsOf(visit: CustomerVisit<OfPlan>, isContracted: boolean) {
  const plan = planIn(visit);
  const held = heldIn(plan);
  const all = describeFunds(plan.direction, visit.bank.clock.now());
  return { listaInvestimento: all.filter((_, place) => (held[place] > 0 || plan.direction[place] > 0) === isContracted) };
}

/**
 * The outer keys are matched with a request's grupo, the inner ones with its parametro, and the
 * inner ones also go out as textoNomeCampo. Screens ask by these names, as the withdrawal
 * simulation does for txtResgate in resgate, so renaming a key here makes its text disappear
 * there.
 */
const TEXTS: Record<string, Record<string, string>> = {
  rentabilidade: {
    txtDisclaimer: 'A rentabilidade passada não garante resultados futuros.',
    txtDisclaimerTwo: 'Os percentuais já descontam a taxa de administração (TAF), mas não os impostos.',
  },
  aporte: {
    txtContribuicoesAporte: 'O aporte extra não altera a sua contribuição mensal.',
    txtSimulacaoAporte: 'A simulação considera um rendimento de 6% ao ano e não é garantia de resultado.',
  },
  oferta: { txtOferta: 'Um aporte ainda neste ano pode reduzir o seu Imposto de Renda.' },
  resgate: {
    txtResgate:
      'Os valores são estimados e podem mudar até o dia do crédito. Quem resgata tudo também para de pagar a contribuição mensal, e as proteções do plano terminam.',
  },
  realocacao: { txtRealocacao: 'Realocar não tem custo nem imposto, e vale também para as próximas contribuições.' },
};

export const answers = [
  answer(enrollmentRequest, ({ customer }) => ({
    respostaConsultar: {
      listaMatriculas: customer.pensionPlans.map((plan) => ({
        numeroMatricula: plan.number,
        nomeProdutoPlano: plan.name,
        nomeApelidoPlano: plan.nickname ?? '',
        nomeParticipante: plan.participant,
        valorSaldo: reais(balanceOf(plan)),
      })),
    },
  })),
  answer(detailEnrollmentRequest, (visit) => {
    const plan = planIn(visit);
    const held = heldIn(plan);
    const numeroCarencia = graceOf(plan, visit.bank.clock.now());
    // Only funds with money are listed, unlike in fundsOf, where a direction is enough. The grace
    // period belongs to the plan, so each fund repeats the same number.
    const funds = FUNDS.filter((_, place) => held[place] > 0).map(({ name }) => ({ textoNome: name, numeroCarencia }));
    // The monthly contribution is reported as 0 when openDues finds nothing open, even if
    // plan.monthly still has an amount. The flag for several funds counts the ones with money.
    return {
      quantidadeErro: 0,
      textoRespostaConsultar: {
        textoDataSaida: dayText(plan.exit),
        dataInscricao: dayText(plan.began),
        numeroProposta: Number(plan.number),
        textoModalidade: plan.modality,
        numeroTipoTributacao: plan.taxation,
        valorContribuicaoMensal: reais(openDues(plan.payments).length > 0 ? plan.monthly : 0),
        valorMinimoAporte: reais(LEAST_CONTRIBUTION),
        indicadorMultiploFundo: funds.length > 1,
        funds,
      },
    };
  }),
  answer(
    planBalanceRequest,
    (visit) => ({
      investimentos: heldIn(planIn(visit)).flatMap((held, place) =>
        held > 0 ? [{ id: FUNDS[place].id, nome: FUNDS[place].name, lancamentosParticipante: reais(held) }] : [],
      ),
    }),
    { fields: { dataInicio: '1900-01-01' } },
  ),
  answer(consultContractInvestmentRequest, (visit) => fundsOf(visit, true), ofPerson),
  answer(consultAvailableInvestmentRequest, (visit) => fundsOf(visit, false), ofPerson),
  answer(getScreenTexts, ({ body }) => ({
    retornoConsultar: {
      listaConteudo: Object.entries(TEXTS[body.grupo] ?? {})
        .filter(([name]) => !body.parametro || body.parametro === name)
        .map(([textoNomeCampo, textoDescricao]) => ({ textoNomeCampo, textoDescricao })),
    },
  })),
  answer(consultPepCustomer, ({ customer }) => ({ textoPessoaPoliticoExposicao: isExposed(customer) ? 'S' : 'N' })),
  answer(doPostQuessel, () => ({ status: 'OK' })),
];
