import type { planningInstitutions } from '../banks/institutions';
import type { ChosenSubcategory, NamedCategory } from '../breakdown/useDrillDown';
import { type Dates, manager, type YesNo } from '../shared/gateway';

// All amounts are in reais. A difference is the goal minus what was spent.

export type PlanningQuery = Dates & { listaInstituicaoParticipante: ReturnType<typeof planningInstitutions> };

/** Each change creates a new version, so past periods keep the goals that they had. */
interface Version {
  codigoVersaoOrcamento: number;
}

export interface Totals {
  valorTotalOrcamento?: number;
  valorTotalTransacao?: number;
  valorTotalDiferenca?: number;
}

export interface CategoryGoal extends NamedCategory {
  valorOrcamentoGrupo?: number;
  valorTotalTransacaoGrupo?: number;
  valorTotalDiferencaGrupo?: number;
}

export interface PlanningTotals extends Totals, Partial<Version> {
  /** Missing if the period has no budget. */
  listaGrupo?: CategoryGoal[];
  quantidadeRegistro: number;
  numeroPercentualTotalTransacao?: number;
  numeroPercentualTotalDiferenca?: number;
  /** "S" if the server has redistributed the goals, because the customer's subcategories have changed. */
  indicadorOrcamentoRecalculado?: YesNo;
}

export const fetchPlanning = manager.post<PlanningQuery, PlanningTotals>('openbanking/v1/planejamento/grupos');

export interface SubcategoryGoal extends ChosenSubcategory {
  codigoCorCategoria: string;
  valorOrcamentoCategoria?: number;
  valorTotalTransacaoCategoria?: number;
  valorTotalDiferencaCategoria?: number;
}

/** These three keys define the next page. All are 0 for the first page and after the last one. */
export interface Continuation {
  codigoContinuidadeTabelaKovara: number;
  codigoContinuidadeTabelaKovaraAnterior: number;
  codigoContinuidadeTabelaInstituicaoParticipante?: number;
}

export interface PlanningGroupPlan extends Continuation {
  listaCategoria?: SubcategoryGoal[];
  nomeGrupo?: string;
  codigoCorGrupo?: string;
  quantidadeRegistro: number;
  valorTotalOrcamentoGrupo?: number;
  valorTotalTransacaoGrupo?: number;
  valorTotalDiferencaGrupo?: number;
}

export type CategoryQuery = PlanningQuery & Version & { codigoGrupo: number };

export const fetchCategoryPlan = manager.post<CategoryQuery & Continuation, PlanningGroupPlan>(
  'openbanking/v1/planejamento/categorias',
);

export const fetchSubcategoryPlan = manager.post<CategoryQuery & { codigoCategoria: number }, Totals>(
  'openbanking/v1/planejamento/categoria',
);

export const saveSubcategoryGoals = manager.post<
  Version & { dataInicio: string; listaCategoria: { codigoCategoria: number; valorOrcamentoCategoria: number }[] },
  Version
>('openbanking/v1/planejamento/categorias/alterar', { changes: true });

interface CategoryProposal extends NamedCategory {
  /** The monthly average of the last three months. */
  valorMedioTransacaoGrupo: number;
  /** The current goal, or a suggested one if there is no budget yet. */
  valorOrcamentoGrupo: number;
}

export const fetchPlanningProposal = manager.post<PlanningQuery, { listaGrupo?: CategoryProposal[] }>(
  'openbanking/v1/planejamento/sugestao',
);

/** Applies from this period on. The server divides each category's goal among its subcategories. */
export const savePlanning = manager.post<
  PlanningQuery & { listaGrupo: { codigoGrupo: number; valorOrcamentoGrupo: number }[] },
  Version
>('openbanking/v1/planejamento/incluir', { changes: true });

export const acknowledgeRecalculation = manager.post<Version>('openbanking/v1/planejamento/recalculo/ciencia', {
  mayBeEmpty: true,
});
