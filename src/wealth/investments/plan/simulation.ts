import { KovError } from '@/core/errors';
import { optional } from '@/core/query';
import { Money } from '@/core/text';
import type { InvestorProfile } from '../profile/operations';
import {
  createSimulation,
  type Level,
  listarObjetivosEstrategiaPlanoInvestimento,
  listRiskColours,
  type Plan,
  type PlanRisk,
  type RiskColour,
  type Wish,
} from './operations';
import { type Projection, project } from './projection';

interface SuggestedAsset extends Level {
  percenteOverTotal: number;
}

interface SuggestedRisk extends PlanRisk {
  nomeTipoRiscoAtivo?: string;
  codigoCorRiscoAtivo?: string;
  valorTotalRisco: number;
}

/** The result of a simulation, prepared for the screens. Amounts are in reais. */
export interface Simulation {
  wish: Wish;
  profile: InvestorProfile;
  investmentsTotal: number;
  plan: Omit<Plan, 'listaNivel' | 'listaRiscoPlano'> & { listaNivel: SuggestedAsset[]; listaRiscoPlano: SuggestedRisk[] };
  projection: Projection;
}

const assetsIn = ({ listaNivel = [] }: Plan) => listaNivel.filter((level) => level.codigoAtivoFinanceiro > 0);
const suggestedFor = (asset: Level) => Money.cents(asset.valorSugestaoAplicacaoAtivo);

/** Keeps only real investments, sorted by the size of their class, and adds names and colours for the screens. */
export function preparePlan(plan: Plan, total: number, colours: RiskColour[]): Simulation['plan'] {
  const assets = assetsIn(plan);
  const sum = Money.sum(assets.map(suggestedFor));
  return {
    ...plan,
    listaNivel: assets
      .map((level) => ({
        ...level,
        percenteOverTotal: sum > 0 ? (100 * suggestedFor(level)) / sum : 0,
      }))
      .sort((one, other) => other.percentualAlocacaoClasse - one.percentualAlocacaoClasse),
    listaRiscoPlano: (plan.listaRiscoPlano ?? []).map((risk) => ({
      ...risk,
      nomeTipoRiscoAtivo: assets.find((level) => level.codigoTipoRiscoAtivo === risk.codigoRiscoPlano)?.nomeTipoRiscoAtivo,
      codigoCorRiscoAtivo: colours.find((colour) => colour.codigoRisco === risk.codigoRiscoPlano)?.codigoCorRisco,
      valorTotalRisco: (risk.percentualAlocacaoRescisaoPlano * total) / 100,
    })),
  };
}

export async function simulate(wish: Wish, profile: InvestorProfile): Promise<Simulation> {
  // If the bank's colours can't be loaded, the charts use their own.
  const [answer, colours] = await Promise.all([createSimulation(wish), optional(listRiskColours())]);
  // The account is charged the sum of the investments, so that is the amount the customer sees and signs.
  const cents = Money.sum(assetsIn(answer).map(suggestedFor));
  if (!(cents > 0))
    throw new KovError('Não há investimentos sugeridos para este valor. Simule um valor maior.', { nothingDone: true });
  const investmentsTotal = Money.reais(cents);
  const plan = preparePlan(answer, investmentsTotal, colours?.listaOcorrenciaCorRisco ?? []);
  const projected = project({
    listaAtivo: plan.listaNivel.map((level) => ({
      codigoAtivoFinanceiro: level.codigoAtivoFinanceiro,
      valorAplicacaoAtivo: level.valorSugestaoAplicacaoAtivo,
    })),
    valorAdicionalInvestimento: wish.valorAdicionalInvestimento,
    quantidadeMes: wish.quantidadeMes,
  });
  const projection = (await optional(projected)) ?? { listaNivel: [] };
  return { wish, profile, investmentsTotal, plan, projection };
}

/** Finds the code of the objective that stands for the suggested portfolio instead of a goal. */
export const findPlanObjective = ({ codigoPerfil, codigoTipoPerfil }: InvestorProfile) =>
  listarObjetivosEstrategiaPlanoInvestimento({
    numeroContadorInicioCorrespondente: 0,
    codigoPerfilPlanoInvestimento: codigoPerfil,
    codigoTipoPerfilPlano: codigoTipoPerfil,
  });
