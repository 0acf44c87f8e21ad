/*
 * Turns a simulated plan into real investments: it finds or creates a contract, then invests in
 * it. investInPlan hands sign the steps to prepare, send, look up and tell, and these share one
 * variable, the contract's code. Whichever step learns the code first sets it, and later steps and
 * further tries use it instead of creating another contract. The helpers above it translate the
 * simulation into the two requests and into the movement that the customer signs.
 */
import { HOME_ITEMS_IDS } from '@/core/accounts';
import { isRefusal, KovError } from '@/core/errors';
import { orFailure } from '@/core/query';
import { PreferencesPersistenceAS } from '@/core/storage';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { totalChange } from '@/journeys/order/totalChange';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { alertError } from '@/journeys/task/run';
import { afterInvesting, assetOf, type Framing } from '../order/suitability';
import { report } from '../shared/events';
import {
  type Application,
  createGoalDraxel,
  createInvestmentDraxel,
  type NewContract,
  type NewInvestment,
  type PlanNumbers,
} from './contracts/operations';
import { findEmpty, findPortfolioName, findTotal } from './contracts/search';
import { keepPlannedEnd } from './plannedEnd';
import type { Simulation } from './simulation';

/**
 * The simulation has amounts in reais, and each asset gets the amount that the plan suggests for
 * it.
 */
export const namedAssetsOf = ({ plan }: Simulation) =>
  plan.listaNivel.map((level) => ({ asset: assetOf(level, level.valorSugestaoAplicacaoAtivo), name: level.nomeAtivoFinanceiro }));

/** What the bank answers if it invests as planned. */
const plannedIn = ({ plan }: Simulation) =>
  plan.listaNivel.map(
    (level): Application => ({
      nomeAtivoFinanceiroReduzidoAplicacao: level.nomeAtivoFinanceiro,
      dataInicioOperacaoAplicacao: level.dataInicioOperacao,
      valorAplicacaoAtivoAplicacao: level.valorSugestaoAplicacaoAtivo,
    }),
  );

export const investmentOf = ({ investmentsTotal }: Simulation, payee = 'sua carteira sugerida'): Movement => ({
  does: 'invest',
  amount: Money.cents(investmentsTotal),
  payee,
  source: CURRENT_ACCOUNT,
});

const numbersOf = ({ plan }: Simulation): PlanNumbers => ({
  numeroSequencialPlanoInvestimento: plan.numeroSequencialPlanoInvestimento,
  numeroSugestaoAlocacaoPlano: plan.numeroSugestaoAlocacaoPlano,
  numeroVersaoAlocacaoPlano: plan.numeroVersaoAlocacaoPlano,
});

/** Target and monthly amount are sent as zero, because the bank takes them from the simulation. */
const buildCreateGoalParams = (simulation: Simulation, name: string): NewContract => ({
  ...numbersOf(simulation),
  numeroSimulacaoPlanoInvestimento: simulation.plan.numeroSimulacaoPlanoInvestimento,
  codigoObjetivoContrato: simulation.wish.codigoObjetivoPlanoInvestimento,
  codigoPerfilRiscoContrato: simulation.profile.codigoPerfil,
  codigoTipoPerfilCliente: simulation.profile.codigoTipoPerfil,
  diaSelecionadoAplicacao: KovUser.serverNow().getDate(),
  nomePersonalizadoContrato: name,
  quantidadeMesObjetivoContrato: simulation.wish.quantidadeMes,
  valorAdicionalAplicacao: 0,
  valorAplicacaoInicioContrato: simulation.investmentsTotal,
  valorObjetivoRentabilidadeContrato: 0,
});

/**
 * The count and the list both come from listaNivel, so they agree. The code must belong to an
 * existing contract, so this can be built only after the creation or the search.
 */
const buildCreateInvestmentParams = (simulation: Simulation, code: number): NewInvestment => ({
  ...numbersOf(simulation),
  numeroSimulacaoPlano: simulation.plan.numeroSimulacaoPlanoInvestimento,
  numeroQuantidadeAtivo: simulation.plan.listaNivel.length,
  listaAtivo: namedAssetsOf(simulation).map(({ asset }) => asset),
  codigoContratoAssessoriaInvestimento: code,
  codigoAcionamento: 2,
});

/** The home adds the goals' card when the customer returns to it. If the phone can't store this, the goals are still in their area. */
const showGoalsOnHome = () =>
  void PreferencesPersistenceAS.setForceWidgetAppear(true, KovUser.mci, HOME_ITEMS_IDS.METAS).catch(() => {});

/**
 * The promise in this text holds because another try starts by searching for an equal empty
 * contract.
 */
const NOT_KNOWN = 'Nada foi investido, e ainda não sabemos se o seu plano foi salvo. Tente de novo: nada será feito duas vezes.';

interface PlanOrder {
  simulation: Simulation;
  framing: Framing;
  /** The goal's name. Suggested portfolios are numbered. */
  name?: string;
  /** The existing contract to invest in. Without it, a new one is created. */
  contractCode?: number;
  /** Keep this code for another try: the contract exists even if the investment is refused. */
  onContract?(code: number): void;
  /** The screen's name for analytics. */
  label: string;
}

/** Creates the contract and invests in it with a single signature. Returns the investments once they are made. */
export async function investInPlan(given: PlanOrder): Promise<Application[] | undefined> {
  const { simulation, framing, name, contractCode, onContract, label } = given;
  const amount = Money.cents(simulation.investmentsTotal);
  // Undefined until a contract is known. With a given contractCode it never changes, which tell
  // relies on.
  let code = contractCode;
  // The function reads the code when it is called, not now, so it sees a contract found in the
  // meantime. Without a contract there is no total to request, and 0 is used.
  const total = totalChange(async () => (code === undefined ? 0 : findTotal(code)), amount, {
    listaAtivoAplicacao: plannedIn(simulation),
  });

  async function createContract(newName: string, password: string) {
    report('Criou objetivo', label);
    try {
      return (await createGoalDraxel(buildCreateGoalParams(simulation, newName), password)).codigoContratoAssessoriaInvestimento;
    } catch (failure) {
      // A refusal is a clear no, so it is passed on. After other failures the contract may exist
      // although its answer got lost, so it is searched for.
      if (failure instanceof KovError && isRefusal(failure)) throw failure;
      // Searches with the caller's name, not the numbered one, so for a suggested portfolio any
      // name counts.
      const { data: created } = await orFailure(findEmpty(simulation.wish, name));
      if (created === undefined) throw new KovError(NOT_KNOWN, { nothingDone: true });
      return created;
    }
  }

  const done = await sign({
    title: investmentOf(simulation, name),
    async prepare() {
      // Comes before total.prepare, which reads the code. A contract left over from an earlier try
      // is picked up here, so no second one is created.
      code ??= await findEmpty(simulation.wish, name);
      // A portfolio number is looked up only if the caller gave no name.
      return { ...(await total.prepare()), newName: name ?? (await findPortfolioName()) };
    },
    async send(password, { newName }) {
      // Creates a contract only if none was given, found or created before. If send runs again
      // after a refused investment, the code is already set and only the investment is repeated.
      code ??= await createContract(newName, password);
      // Checks contractCode rather than code, so a leftover contract is handled like a new one.
      // This comes before the investment, so the caller has the code even if that is refused.
      if (contractCode === undefined) {
        onContract?.(code);
        showGoalsOnHome();
        // Not awaited, so the investment doesn't wait for it.
        void keepPlannedEnd(code, simulation.wish.quantidadeMes);
      }
      report('Investiu no objetivo', label);
      return createInvestmentDraxel(buildCreateInvestmentParams(simulation, code), password);
    },
    lookUp: (prepared) => total.lookUp(prepared),
    tell(refusal) {
      // The codes differ only if this order has found or created a contract. Starting without one
      // and holding 81003 now means that the plan is saved; if both are undefined, the refusal is
      // shown as it is.
      const isSaved = code !== contractCode;
      alertError(isSaved ? new KovError(`Seu plano foi salvo, mas nada foi investido. ${refusal.message}`) : refusal);
    },
  });
  // Undefined tells the caller that nothing was completed, whereas an empty list means that the
  // order went through without listed investments.
  if (!done) return;
  afterInvesting(framing);
  return done.answer.listaAtivoAplicacao ?? [];
}
