import { DateUtil } from '@/core/date';
import { apportion } from '@/core/text/apportion';
import { subcategoriesOf } from '../../books/catalogue/sandbox';
import { linesIn, spentAmong } from '../../books/sandbox';
import { dayOf, type Named, type Visit } from '../../books/sources/sandbox';
import { CARD_CATEGORY } from '../../categories/look';
import { ofSubcategory, spentIn } from '../../spending/sandbox';

// The customers' budgets. At the start, only Marina has one.

/** By the subcategory's code. `cents` is the goal per month. */
type Goals = Map<number, { category: number; cents: number }>;

export interface Plan {
  version: number;
  /** The budget applies to periods that end on this day or later. */
  from: string;
  goals: Goals;
  /** The goals were recalculated automatically, and the customer hasn't been told yet. */
  isRecalculated?: boolean;
}

export const plannable = ({ customer }: Visit) =>
  subcategoriesOf(customer).filter(
    (each) => each.codigoNaturezaContabilCategoria === 'D' && each.codigoGrupoCategoriaVinculado !== CARD_CATEGORY,
  );

export const totalOf = (goals: Goals, category?: number) =>
  [...goals.values()].reduce((sum, goal) => sum + (category === undefined || goal.category === category ? goal.cents : 0), 0);

const MONTHS = 3;

/** The recent monthly spending in each subcategory. */
export function usualSpending(visit: Visit, banks?: Named[]): Goals {
  const today = dayOf(visit.bank.clock.now());
  const lines = spentAmong(linesIn(visit, { dataInicio: DateUtil.add(today, 1 - 30 * MONTHS, 'd'), dataFim: today }, banks));
  return new Map(
    plannable(visit).map(({ codigoCategoria: code, codigoGrupoCategoriaVinculado: category }) => [
      code,
      { category, cents: Math.round(spentIn(ofSubcategory(lines, code)) / MONTHS) },
    ]),
  );
}

/** Ten per cent more than usual, rounded up to a multiple of ten reais. */
export const proposalFrom = (usual: Goals): Goals =>
  new Map([...usual].map(([code, { category, cents }]) => [code, { category, cents: Math.ceil((cents * 1.1) / 1000) * 1000 }]));

/** Divides a category's total among its subcategories, in proportion to `weights`. */
export function sharedOut(goals: Goals, category: number, total: number, weights: Goals): Goals {
  const members = [...weights].filter(([, each]) => each.category === category);
  const parts = apportion(
    total,
    members.map(([, { cents }]) => (totalOf(weights, category) > 0 ? cents : 1)),
  );
  const others = [...goals].filter(([, each]) => each.category !== category);
  return new Map([...others, ...members.map(([code], place) => [code, { category, cents: parts[place] }] as const)]);
}

const stored = (visit: Visit) =>
  visit.customer.interim('finance plans', (): Plan[] =>
    visit.customer === visit.bank.customers.marina ? [{ version: 1, from: '', goals: proposalFrom(usualSpending(visit)) }] : [],
  );

export function addPlan(visit: Visit, plan: Omit<Plan, 'version'>) {
  const plans = stored(visit);
  plans.push({ ...plan, version: plans.length + 1 });
  return { codigoVersaoOrcamento: plans.length };
}

/** Oldest first. If the subcategories of a category have changed, the category's goal is divided among them again. */
export function plansOf(visit: Visit): Plan[] {
  const last = stored(visit).at(-1);
  if (!last) return [];
  const now = new Map(plannable(visit).map((each) => [each.codigoCategoria, each.codigoGrupoCategoriaVinculado]));
  const changed = [
    ...[...now].filter(([code]) => !last.goals.has(code)).map(([, category]) => category),
    ...[...last.goals].filter(([code]) => !now.has(code)).map(([, { category }]) => category),
  ];
  if (changed.length > 0) {
    const usual = usualSpending(visit);
    const goals = changed.reduce((all, category) => sharedOut(all, category, totalOf(all, category), usual), last.goals);
    addPlan(visit, { from: dayOf(visit.bank.clock.now()), goals, isRecalculated: true });
  }
  return stored(visit);
}
