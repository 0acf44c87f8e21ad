import { Money, writeMoney } from '@/core/text';
import { percentOf } from '../breakdown/ShareBar';
import type { CategoryGoal, PlanningGroupPlan, PlanningTotals, SubcategoryGoal, Totals } from './operations';

/** Describes the state of a goal, from three amounts in reais. */
export function planningInfo(planned = 0, spent = 0, difference = 0) {
  const [goal, used, left] = [planned, spent, difference].map((reais) => Money.cents(reais));
  const isOver = left < 0;
  return {
    isOver,
    amountSpent: writeMoney(used),
    subtitle: `Já gastei ${writeMoney(used)}`,
    goal: `Meta: ${writeMoney(goal)}`,
    rightValue: `${isOver ? 'Passou' : 'Resta'}: ${writeMoney(Money.abs(left))}`,
    /** For the bar, which compares the smaller amount with the larger one. */
    percent: isOver ? percentOf(goal, goal - left) : percentOf(used, goal),
  };
}
export type PlanningInfo = ReturnType<typeof planningInfo>;

/** Without a budget, the bank may still list what was spent. */
export const hasBudget = ({ listaGrupo = [], valorTotalOrcamento }: PlanningTotals) =>
  listaGrupo.length > 0 && !(Number(valorTotalOrcamento) <= 0);

export const infoOfTotals = (of: Totals) => planningInfo(of.valorTotalOrcamento, of.valorTotalTransacao, of.valorTotalDiferenca);

export const infoOfCategory = (of: CategoryGoal) =>
  planningInfo(of.valorOrcamentoGrupo, of.valorTotalTransacaoGrupo, of.valorTotalDiferencaGrupo);

export const infoOfCategoryPlan = (of: PlanningGroupPlan) =>
  planningInfo(of.valorTotalOrcamentoGrupo, of.valorTotalTransacaoGrupo, of.valorTotalDiferencaGrupo);

export const infoOfSubcategory = (of: SubcategoryGoal) =>
  planningInfo(of.valorOrcamentoCategoria, of.valorTotalTransacaoCategoria, of.valorTotalDiferencaCategoria);
