import { HOME_ITEMS_IDS } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { PreferencesPersistenceAS } from '@/core/storage';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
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
import { keepPlannedEnd } from './plannedEnd';
import type { Simulation } from './simulation';

export const namedAssetsOf = ({ plan }: Simulation) =>
  plan.listaNivel.map((level) => ({ asset: assetOf(level, level.valorSugestaoAplicacaoAtivo), name: level.nomeAtivoFinanceiro }));

export const movementOf = ({ investmentsTotal }: Simulation, payee?: string): Movement => ({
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

interface PlanOrder {
  simulation: Simulation;
  framing: Framing;
  /** The existing contract to invest in. Without it, a new one is created. */
  contractCode?: number;
  findName(): string | Promise<string>;
  /** Keep this code for another try: the contract exists even if the investment is refused. */
  onContract(code: number): void;
  /** The screen's name for analytics. */
  label: string;
}

/** Creates the contract and invests in it with a single signature. Returns the investments once they are made. */
export async function investInPlan(given: PlanOrder): Promise<Application[] | undefined> {
  const { simulation, framing, findName, onContract, label } = given;
  let code = given.contractCode;

  async function createContract(name: string, password: string) {
    report('Criou objetivo', label);
    const created = await createGoalDraxel(buildCreateGoalParams(simulation, name), password);
    const contract = created.codigoContratoAssessoriaInvestimento;
    onContract(contract);
    showGoalsOnHome();
    void keepPlannedEnd(contract, simulation.wish.quantidadeMes);
    return contract;
  }

  const done = await sign({
    title: movementOf(simulation),
    // A repeated simulation has another number.
    id: () => ['plan', simulation.wish.codigoObjetivoPlanoInvestimento, simulation.investmentsTotal].join(' '),
    prepare: async () => ({ name: code === undefined ? await findName() : '' }),
    async send(password, { name }) {
      code ??= await createContract(name, password);
      report('Investiu no objetivo', label);
      return createInvestmentDraxel(buildCreateInvestmentParams(simulation, code), password);
    },
    tell(refusal) {
      const isSaved = code !== given.contractCode;
      alertError(isSaved ? new KovError(`Seu plano foi salvo, mas nada foi investido. ${refusal.message}`) : refusal);
    },
  });
  if (!done) return;
  afterInvesting(framing);
  return done.answer.listaAtivoAplicacao ?? [];
}
