/*
 * Plays the bank for the calls of `operations.ts`, with figures calculated from the sandbox's own
 * products. A simulation picks a mix by the customer's risk tolerance, splits the amount over its
 * products and stores the target and monthly payment, which `findSimulation` later returns by
 * number. A projection doesn't look at stored simulations: it works from the assets in its
 * request. Amounts arrive in reais, are calculated in cents and leave in reais.
 */
import { apportion } from '@/core/text/apportion';
import { spread } from '@/journeys/charts/axis';
import { ANY, answer, type Customer, cents, investing, reais, refuse, sumOf } from '@/sandbox';
import { assetKeyOf, type Purchase, purchasesOf } from '../order/sandbox';
import { toleranceOf } from '../profile/sandbox';
import { RiskLevelLabels } from '../shared/products';
import {
  consultClassificationFinancialAssetPortfolioInvestment,
  createSimulation,
  INVESTMENT_TERM_ITEM_PARAMS,
  type Level,
  listarObjetivosEstrategiaPlanoInvestimento,
  listInvestorProducts,
  listProjection,
  listRiskColours,
  loadInvestmentItemTerm,
  OWN_OBJECTIVE,
  PROJECTED,
} from './operations';

const { findProduct, CDI } = investing;

/** In the order of their codes, which start at 1. */
const OBJECTIVES = ['Reserva de emergência', OWN_OBJECTIVE, 'Viagem', 'Casa própria', 'Carro', 'Estudos'];
/**
 * Its code lies outside 1 to 6, the codes of `OBJECTIVES`, so it can't be mistaken for one of
 * them.
 */
const STRATEGY = { codigoObjetivoPlanoInvestimento: 20, nomeObjetivoPlanoInvestimento: 'Carteira sugerida' };

/** The percentage of each product, by the highest risk that suits the customer. */
const MIXES: Record<number, Record<string, number> | undefined> = {
  20: { 3002: 50, 3001: 30, 3011: 20 },
  30: { 3002: 40, 3011: 25, 3012: 20, 3020: 15 },
  40: { 3002: 25, 3012: 25, 3020: 30, 3030: 20 },
  50: { 3002: 15, 3012: 15, 3020: 30, 3030: 40 },
};
/**
 * The position decides the risk code: the first colour belongs to 10, the fifth to 50. An
 * insertion would shift all colours after it.
 */
const RISK_COLOURS = ['#0E6B78', '#4BAABC', '#FFB938', '#AB5C9B', '#B23525'];

/** Leaves out products whose share would be below their minimum investment. */
function allocate(amount: number, mix: Record<string, number>): Purchase[] {
  // Keys that look like integers come out in ascending order, so 3001 precedes 3002 whatever the
  // order in `MIXES`. The filter compares cents times per cent with the minimum times 100, which
  // avoids a division: with 10000 cents and a share of 20, a product fits if its minimum is at
  // most 2000 cents.
  const fitting = Object.keys(mix)
    .map(findProduct)
    .filter(({ code, least }) => amount * mix[code] >= least * 100);
  if (fitting.length === 0) throw refuse(422, 'Para montar sua carteira, invista pelo menos R$ 10,00');
  // The shares serve as weights and needn't add up to 100. If the product with 20 is left out, the
  // others divide the whole amount 50 to 30.
  const parts = apportion(
    amount,
    fitting.map(({ code }) => mix[code]),
  );
  return fitting.map((product, place) => ({ product, amount: parts[place] }));
}

/**
 * Creating and finding a simulation both go through here, so they share one list per customer.
 */
const simulationsOf = ({ interim }: Customer) => interim('plan simulations', (): { target: number; monthly: number }[] => []);

export function findSimulation(customer: Customer, number: number) {
  // Numbers start at 1, because creation uses the new length of the list as the number. So 0 finds
  // nothing and is refused like any unknown number.
  const simulation = simulationsOf(customer)[number - 1];
  if (!simulation) throw refuse(404, 'Simulação não encontrada');
  return simulation;
}

/** The value of a first amount plus monthly payments, at this monthly rate. */
export function grown(first: number, monthly: number, rate: number, months: number): number {
  // The rate is in per cent, so 1 gives 1.01 per month.
  const factor = (1 + rate / 100) ** months;
  // Payments fall at the end of each month. With 100000 first, 10000 monthly, a rate of 1 and 2
  // months, the factor is 1.0201, and 102010 + 20100 gives 122110. The rate must not be 0, since
  // the second term divides by it.
  return Math.round(first * factor + (monthly * (factor - 1) * 100) / rate);
}

export const answers = [
  answer(listInvestorProducts, () => ({
    listarObjetivosPlanoInvestimento: {
      listaOcorrencia: OBJECTIVES.map((name, place) => ({
        codigoObjetivoPlanoInvestimento: place + 1,
        nomeObjetivoPlanoInvestimento: name,
      })),
    },
  })),
  answer(listarObjetivosEstrategiaPlanoInvestimento, () => ({ listaTabelaOcorrencia: [STRATEGY] }), {
    fields: { numeroContadorInicioCorrespondente: 0, codigoPerfilPlanoInvestimento: ANY, codigoTipoPerfilPlano: ANY },
  }),
  answer(createSimulation, ({ body, customer, bank }) => {
    const now = bank.clock.now();
    const mix = MIXES[toleranceOf(customer, bank)];
    // Only tolerances 20 to 50 have a mix. The refusal comes before anything is stored, so it uses
    // up no simulation number.
    if (!mix) throw refuse(422, 'Para receber uma sugestão, responda ao questionário de perfil de investidor');
    const total = cents(body.valorAplicacaoInicioInvestimento);
    const purchases = allocate(total, mix);
    // Serves both classes and risks: the condition picks the purchases whose sum is compared with
    // the total.
    const percentOf = (isCounted: (each: Purchase) => boolean) => (100 * sumOf(purchases.filter(isCounted))) / total;
    // Products of the same class each carry the percentage of the whole class, not their own.
    const levels = purchases.map(
      ({ product, amount }): Level => ({
        ...assetKeyOf(product, customer, now),
        nomeAtivoFinanceiro: product.name,
        valorSugestaoAplicacaoAtivo: reais(amount),
        codigoClasse: product.assetClass.code,
        nomeClasse: product.assetClass.name,
        percentualAlocacaoClasse: percentOf((each) => each.product.assetClass === product.assetClass),
        codigoTipoRiscoAtivo: product.risk,
        nomeTipoRiscoAtivo: RiskLevelLabels[product.risk] ?? '',
      }),
    );
    // Imitates the bank's total entry. Code 0 is what lets readers drop it; the remaining fields
    // are simply copied from the first product.
    const sum = {
      ...levels[0],
      codigoAtivoFinanceiro: 0,
      nomeAtivoFinanceiro: 'Total',
      valorSugestaoAplicacaoAtivo: reais(total),
    };
    const kept = { target: cents(body.valorObjetivoContrato), monthly: cents(body.valorAdicionalInvestimento) };
    // `push` returns the new length, which becomes the simulation number. The set lists each risk
    // once, and the plain sort compares codes as text, which is right while they have equally many
    // digits.
    return {
      dadosRespostaCriarSimulacaoPlanoInvestimentoCliente: {
        numeroSequencialPlanoInvestimento: 1,
        numeroSimulacaoPlanoInvestimento: simulationsOf(customer).push(kept),
        numeroSugestaoAlocacaoPlano: 12,
        numeroVersaoAlocacaoPlano: 3,
        listaNivel: [...levels, sum],
        listaRiscoPlano: [...new Set(purchases.map(({ product }) => product.risk))].sort().map((risk) => ({
          codigoRiscoPlano: risk,
          percentualAlocacaoRescisaoPlano: percentOf(({ product }) => product.risk === risk),
        })),
      },
    };
  }),
  answer(listProjection, ({ body }) => {
    const purchases = purchasesOf(body);
    const [first, monthly] = [sumOf(purchases), cents(body.valorAdicionalInvestimento)];
    // Must come before `mean`, which divides by this amount.
    if (!(first > 0)) throw refuse(422, 'Valor inválido');
    // Weighted by amount: 3000 at a rate of 1 and 1000 at 0.6 give 0.9.
    const mean = (of: 'rate' | 'swing') => purchases.reduce((sum, each) => sum + each.product[of] * each.amount, 0) / first;
    // Good and bad months mostly cancel each other out over time, so use only a third of the variation.
    const levelOf = (codigoNivel: number, rate: number, swing: number) => ({
      codigoNivel,
      listaPeriodo: spread(body.quantidadeMes + 1, 7).map((month) => ({
        numeroMes: month,
        valorAplicado: reais(first + monthly * month),
        valorMinimo: reais(grown(first, monthly, rate - swing / 3, month)),
        valorBase: reais(grown(first, monthly, rate, month)),
        valorMaximo: reais(grown(first, monthly, rate + swing / 3, month)),
      })),
    });
    // With a swing of 0, the CDI's minimum, base and maximum are the same.
    const listaNivel = [levelOf(PROJECTED.PORTFOLIO, mean('rate'), mean('swing')), levelOf(PROJECTED.CDI, CDI.rate, 0)];
    return { dadosRespostaListarProjecaoRentabilidadeEvolucaoPatrimonialPeriodo: { listaNivel } };
  }),
  answer(listRiskColours, () => ({
    listaOcorrenciaCorRisco: RISK_COLOURS.map((codigoCorRisco, place) => ({ codigoRisco: 10 * (place + 1), codigoCorRisco })),
  })),
  answer(
    loadInvestmentItemTerm,
    ({ body }) => {
      const { name, days } = findProduct(body.codigoFundoInvestimento);
      const lines = [
        `Quem aplica no fundo ${name} declara que teve acesso ao regulamento e à lâmina.`,
        'O fundo não conta com o Fundo Garantidor de Créditos, e a rentabilidade passada não garante a futura.',
        `O valor de um resgate chega à conta em D+${days}.`,
      ];
      // Uses the marker that `loadInvestmentItemTerm` turns into line breaks; doubled, it
      // separates paragraphs by an empty line.
      const textoFormularioTermo = lines.join('</BR></BR>');
      return { DadosRespostaConsultarDadosBasicosTermoFundoInvestimentoNumeroTermoCliente: { textoFormularioTermo } };
    },
    { fields: INVESTMENT_TERM_ITEM_PARAMS },
  ),
  answer(consultClassificationFinancialAssetPortfolioInvestment, ({ body }) => {
    const { name, assetClass, swing, days } = findProduct(body.codigoAtivoFinanceiro);
    // A swing of exactly 0.1 already counts as varying.
    const course = swing < 0.1 ? 'rende de forma estável, mês a mês' : 'oscila mais, e por isso combina com prazos longos';
    const arrival = days === 0 ? 'no mesmo dia' : `em D+${days}`;
    return {
      textoDescricaoAtivoFinanceiro: `${name} é da classe ${assetClass.name} e ${course}. Um resgate chega à sua conta ${arrival}.`,
    };
  }),
];
