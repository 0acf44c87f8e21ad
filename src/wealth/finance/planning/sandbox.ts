/*
 * Answers the planning requests in the sandbox, from the customer's stored budget versions and the
 * entries in their books. Reading picks a version, by period or by number, and sets its goals
 * against the spending at the chosen banks. Saving never alters the goals of a version but adds a
 * new one. Calculations are in cents; amounts become reais only on their way out and cents again
 * on their way in. Reading the plans can itself add a version, if the subcategories have changed
 * since the last one.
 */
import { ANY, answer, cents, type MenuEntry, reais, refuse } from '@/sandbox';
import { categories } from '../books/catalogue/sandbox';
import { type Line, linesIn, spentAmong } from '../books/sandbox';
import type { Visit } from '../books/sources/sandbox';
import { yesNo } from '../shared/gateway';
import { namedCategory, namedSubcategory, ofCategory, ofSubcategory, spentIn } from '../spending/sandbox';
import {
  acknowledgeRecalculation,
  fetchCategoryPlan,
  fetchPlanning,
  fetchPlanningProposal,
  fetchSubcategoryPlan,
  type PlanningQuery,
  savePlanning,
  saveSubcategoryGoals,
} from './operations';
import { addPlan, plannable, plansOf, proposalFrom, sharedOut, totalOf, usualSpending } from './plans/sandbox';

export const menu: MenuEntry[] = [
  { group: 'Minhas finanças', place: 20, text: 'Planejamento', screen: 'Planning', description: 'Metas de gasto por categoria' },
];

/**
 * Small enough for a category with more than five subcategories to need a second page.
 */
const PAGE_SIZE = 5;

/**
 * The request's body also serves as the date range, since it carries `dataInicio` and `dataFim`.
 */
const spentLines = (visit: Visit & { body: PlanningQuery }) =>
  spentAmong(linesIn(visit, visit.body, visit.body.listaInstituicaoParticipante));

/** The goal, the money spent, and the difference. */
const standing = (goal: number, lines: Line[]) => [goal, spentIn(lines), goal - spentIn(lines)].map((each) => reais(each));

function totals(goal: number, lines: Line[]) {
  const [valorTotalOrcamento, valorTotalTransacao, valorTotalDiferenca] = standing(goal, lines);
  return { valorTotalOrcamento, valorTotalTransacao, valorTotalDiferenca };
}

function namedPlan(visit: Visit & { body: { codigoVersaoOrcamento: number } }) {
  const plan = plansOf(visit).find(({ version }) => version === visit.body.codigoVersaoOrcamento);
  if (!plan) throw refuse(404, 'Planejamento não encontrado');
  return plan;
}

/**
 * Written as a negation so that NaN and a missing value are refused along with negative ones. Zero
 * is a valid goal.
 */
function checkedGoal(value: number) {
  if (!(value >= 0)) throw refuse(422, 'Valor de meta inválido');
  return cents(value);
}

/**
 * Leaves out categories in which no subcategory can have a goal, because an amount entered there
 * couldn't be divided among anything.
 */
const plannableCategories = (visit: Visit) =>
  categories.filter((category) =>
    plannable(visit).some((each) => each.codigoGrupoCategoriaVinculado === category.codigoGrupoCategoria),
  );

const fields = { dataInicio: ANY, dataFim: ANY, listaInstituicaoParticipante: ANY };
const categoryFields = { ...fields, codigoVersaoOrcamento: ANY, codigoGrupo: ANY };

export const answers = [
  answer(
    fetchPlanning,
    (visit) => {
      // Versions are ordered from oldest to newest, so the last match wins. If version 2 starts on
      // 2026-05-01, a period ending on 2026-04-30 still gets version 1. Days compare correctly as
      // text, and an empty `from` comes before all of them.
      const plan = plansOf(visit).findLast(({ from }) => from <= visit.body.dataFim);
      // Without a version for the period, even existing spending is reported as 0, and the empty
      // list tells the screen that there is no budget.
      if (!plan) return { listaGrupo: [], quantidadeRegistro: 0, ...totals(0, []) };
      const lines = spentLines(visit);
      const listaGrupo = categories.map(namedCategory).flatMap((category) => {
        const [goal, spent, left] = standing(totalOf(plan.goals, category.codigoGrupo), ofCategory(lines, category.codigoGrupo));
        // A category with spending but no goal is kept, so that the listed amounts account for
        // money spent outside the plan.
        return goal || spent
          ? { ...category, valorOrcamentoGrupo: goal, valorTotalTransacaoGrupo: spent, valorTotalDiferencaGrupo: left }
          : [];
      });
      // Goals of 20000 cents and spending of 15000 give 75, which leaves 25 for the difference.
      // Overspending makes the difference negative. The 1 avoids a division by zero when all goals
      // are 0.
      const percent = (100 * spentIn(lines)) / (totalOf(plan.goals) || 1);
      return {
        listaGrupo,
        quantidadeRegistro: listaGrupo.length,
        ...totals(totalOf(plan.goals), lines),
        numeroPercentualTotalTransacao: percent,
        numeroPercentualTotalDiferenca: 100 - percent,
        codigoVersaoOrcamento: plan.version,
        indicadorOrcamentoRecalculado: yesNo(plan.isRecalculated),
      };
    },
    { fields },
  ),
  answer(
    fetchCategoryPlan,
    (visit) => {
      // The continuation key is simply the position of the page's first subcategory.
      const { codigoGrupo, codigoContinuidadeTabelaKovara: from } = visit.body;
      const { goals } = namedPlan(visit);
      const lines = ofCategory(spentLines(visit), codigoGrupo);
      const all = plannable(visit)
        .map(namedSubcategory)
        .filter((subcategory) => subcategory.codigoGrupo === codigoGrupo);
      const listaCategoria = all.slice(from, from + PAGE_SIZE).map(({ codigoCorGrupo, ...subcategory }) => {
        const code = subcategory.codigoCategoria;
        // A subcategory that this version doesn't know has a goal of 0.
        const [goal, spent, left] = standing(goals.get(code)?.cents ?? 0, ofSubcategory(lines, code));
        return {
          ...subcategory,
          codigoCorCategoria: codigoCorGrupo,
          valorOrcamentoCategoria: goal,
          valorTotalTransacaoCategoria: spent,
          valorTotalDiferencaCategoria: left,
        };
      });
      // These totals cover the whole category and not just the page, so they are the same on each
      // page.
      const [goal, spent, left] = standing(totalOf(goals, codigoGrupo), lines);
      // With seven subcategories, the first page names 5 as the next position. From there, 10 is
      // past the end, so the key returns to 0 and loading stops.
      return {
        listaCategoria,
        nomeGrupo: all[0]?.nomeGrupo,
        codigoCorGrupo: all[0]?.codigoCorGrupo,
        quantidadeRegistro: listaCategoria.length,
        valorTotalOrcamentoGrupo: goal,
        valorTotalTransacaoGrupo: spent,
        valorTotalDiferencaGrupo: left,
        codigoContinuidadeTabelaKovara: from + PAGE_SIZE < all.length ? from + PAGE_SIZE : 0,
        codigoContinuidadeTabelaKovaraAnterior: from,
      };
    },
    { fields: categoryFields },
  ),
  answer(
    fetchSubcategoryPlan,
    (visit) => {
      const code = visit.body.codigoCategoria;
      return totals(namedPlan(visit).goals.get(code)?.cents ?? 0, ofSubcategory(spentLines(visit), code));
    },
    { fields: { ...categoryFields, codigoCategoria: ANY } },
  ),
  answer(
    saveSubcategoryGoals,
    (visit) => {
      const plan = namedPlan(visit);
      // Looking up the plan may have just added a recalculated version. Saving on top of an older
      // one would drop the newer goals, since the whole plan is copied, so the customer has to
      // look again.
      if (plan !== plansOf(visit).at(-1)) throw refuse(409, 'Seu planejamento mudou. Confira as metas e tente de novo.');
      // Changes go into a copy. Earlier versions keep their goals, and if a later item is refused,
      // nothing has been stored.
      const goals = new Map(plan.goals);
      for (const { codigoCategoria: code, valorOrcamentoCategoria } of visit.body.listaCategoria) {
        const before = goals.get(code);
        // Only subcategories that already have an entry can be changed, because the entry also
        // says which category they belong to.
        if (!before) throw refuse(422, 'Categoria inválida');
        goals.set(code, { ...before, cents: checkedGoal(valorOrcamentoCategoria) });
      }
      return addPlan(visit, { from: visit.body.dataInicio, goals });
    },
    { fields: { dataInicio: ANY, codigoVersaoOrcamento: ANY, listaCategoria: ANY } },
  ),
  answer(
    fetchPlanningProposal,
    (visit) => {
      const usual = usualSpending(visit, visit.body.listaInstituicaoParticipante);
      // The average reflects the chosen banks, but existing goals take precedence over a new
      // proposal.
      const goals = plansOf(visit).at(-1)?.goals ?? proposalFrom(usual);
      return {
        listaGrupo: plannableCategories(visit).map((category) => ({
          ...namedCategory(category),
          valorMedioTransacaoGrupo: reais(totalOf(usual, category.codigoGrupoCategoria)),
          valorOrcamentoGrupo: reais(totalOf(goals, category.codigoGrupoCategoria)),
        })),
      };
    },
    { fields },
  ),
  answer(
    savePlanning,
    (visit) => {
      const { dataInicio, listaGrupo, listaInstituicaoParticipante } = visit.body;
      const proposal = proposalFrom(usualSpending(visit, listaInstituicaoParticipante));
      // Categories that the request doesn't mention keep their current goals or, in a first
      // budget, the proposed ones.
      let goals = plansOf(visit).at(-1)?.goals ?? proposal;
      for (const { codigoGrupo, valorOrcamentoGrupo } of listaGrupo) {
        // The subcategories keep their proportions if they already have goals.
        const weights = totalOf(goals, codigoGrupo) > 0 ? goals : proposal;
        // A goal of 1000 cents with weights of 300 and 100 is split into 750 and 250. Each round
        // works on the result of the previous one, so the goals of the other categories are
        // carried along.
        goals = sharedOut(goals, codigoGrupo, checkedGoal(valorOrcamentoGrupo), weights);
      }
      return addPlan(visit, { from: dataInicio, goals });
    },
    { fields: { ...fields, listaGrupo: ANY } },
  ),
  answer(acknowledgeRecalculation, (visit) => {
    // Marks the stored version itself instead of adding one, so the next answer for it no longer
    // announces the recalculation.
    namedPlan(visit).isRecalculated = false;
  }),
];
