import type { planningInstitutions } from '../banks/institutions';
import type { ChosenCategory, NamedGroup } from '../breakdown/useDrillDown';
import { type Dates, manager, type YesNo } from '../shared/gateway';

// All amounts are reais. A difference is the goal less what was spent.

export type PlanningQuery = Dates & { listaInstituicaoParticipante: ReturnType<typeof planningInstitutions> };

/** Each change makes a new version, so that a past period keeps the goals that it had. */
interface Version {
  codigoVersaoOrcamento: number;
}

export interface Totals {
  valorTotalOrcamento?: number;
  valorTotalTransacao?: number;
  valorTotalDiferenca?: number;
}

export interface GroupGoal extends NamedGroup {
  valorOrcamentoGrupo?: number;
  valorTotalTransacaoGrupo?: number;
  valorTotalDiferencaGrupo?: number;
}

export interface PlanningTotals extends Totals, Partial<Version> {
  /** Empty: the period has no plan. */
  listaGrupo?: GroupGoal[];
  quantidadeRegistro?: number;
  numeroPercentualTotalTransacao?: number;
  numeroPercentualTotalDiferenca?: number;
  /** The customer's categories have changed, and the gateway has shared the goals out anew. */
  indicadorOrcamentoRecalculado?: YesNo;
}

export const fetchPlanning = manager.post<PlanningQuery, PlanningTotals>('openbanking/v1/planejamento/grupos');

export interface CategoryGoal extends ChosenCategory {
  codigoCorCategoria?: string;
  valorOrcamentoCategoria?: number;
  valorTotalTransacaoCategoria?: number;
  valorTotalDiferencaCategoria?: number;
}

/** The three keys say where the list goes on. All are 0 for the first page, and after the last. */
export interface Continuation {
  codigoContinuidadeTabelaKovara?: number;
  codigoContinuidadeTabelaKovaraAnterior?: number;
  codigoContinuidadeTabelaInstituicaoParticipante?: number;
}

export interface PlanningGroupPlan extends Continuation {
  listaCategoria?: CategoryGoal[];
  nomeGrupo?: string;
  codigoCorGrupo?: string;
  quantidadeRegistro?: number;
  valorTotalOrcamentoGrupo?: number;
  valorTotalTransacaoGrupo?: number;
  valorTotalDiferencaGrupo?: number;
}

export type GroupQuery = PlanningQuery & Version & { codigoGrupo: number };

export const fetchGroupPlan = manager.post<GroupQuery & Continuation, PlanningGroupPlan>(
  'openbanking/v1/planejamento/categorias',
);

export const fetchCategoryPlan = manager.post<GroupQuery & { codigoCategoria: number }, Totals>(
  'openbanking/v1/planejamento/categoria',
);

export const saveCategoryGoals = manager.post<
  Version & { dataInicio: string; listaCategoria: { codigoCategoria: number; valorOrcamentoCategoria: number }[] },
  Version
>('openbanking/v1/planejamento/categorias/alterar', { changes: true });

interface GroupProposal extends NamedGroup {
  /** A month, over the last three. */
  valorMedioTransacaoGrupo: number;
  /** The goal that holds, or without a plan the one that is proposed. */
  valorOrcamentoGrupo: number;
}

export const fetchPlanningProposal = manager.post<PlanningQuery, { listaGrupo?: GroupProposal[] }>(
  'openbanking/v1/planejamento/sugestao',
);

/** Holds from this period on. The gateway shares each group's goal out among its categories. */
export const savePlanning = manager.post<
  PlanningQuery & { listaGrupo: { codigoGrupo: number; valorOrcamentoGrupo: number }[] },
  Version
>('openbanking/v1/planejamento/incluir', { changes: true });

export const acknowledgeRecalculation = manager.post<Version>('openbanking/v1/planejamento/recalculo/ciencia', {
  mayBeEmpty: true,
});
