/*
 * Provides the three views below a chosen category: its subcategories with their goals, the form
 * that edits those goals, and the entries of one subcategory. Each receives a `query` that already
 * carries the budget version and the category, and loads its own figures with it. The views don't
 * know about each other; they report presses and finished edits through callbacks, and the parent
 * decides what comes next.
 */
import type { Navigation } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { run } from '@/journeys/task/run';
import type { NamedCategory } from '../breakdown/useDrillDown';
import { categoryLook } from '../categories/look';
import { FinanceEntryList } from '../entries/FinanceEntryList';
import type { Scope } from '../frame/FinanceScreen';
import { infoOfCategoryPlan, infoOfSubcategory, infoOfTotals } from './figures';
import { GoalsForm } from './GoalsForm';
import { GoalRow, GoalSummary } from './GoalViews';
import { type CategoryQuery, type SubcategoryGoal, saveSubcategoryGoals } from './operations';
import { useCategoryPlan, useSubcategoryPlan } from './queries';

// The steps after choosing a category.

interface CategoryProps {
  /**
   * List and form must get the same query, since both read the category's plan through
   * `useCategoryPlan`.
   */
  query: CategoryQuery;
  category: NamedCategory;
}

/**
 * The list changes nothing itself, so choosing a subcategory and starting to edit are both left to
 * the parent.
 */
interface ListProps extends CategoryProps {
  onPressSubcategory(subcategory: SubcategoryGoal): void;
  /** Undefined for past periods. */
  onPressEdit?(): void;
}

/**
 * The heading and the colours need `category`, because the plan is used here only for totals and
 * subcategories.
 */
export const PlanningCategoryList = ({ query, category, onPressSubcategory, onPressEdit }: ListProps) => (
  <Loaded
    query={useCategoryPlan(query)}
    listIn={(plan) => plan.listaCategoria}
    empty={{ iconName: 'calendar-empty', title: `Nenhuma meta ou lançamento em ${category.nomeGrupo}` }}
  >
    {(plan) => (
      <TabPage footer={onPressEdit && <Button label="EDITAR" kind="secondary" debounceTime={0} onPress={onPressEdit} />}>
        <GoalSummary name={category.nomeGrupo} info={infoOfCategoryPlan(plan)} />
        <CardRows title="Subcategorias">
          {plan.listaCategoria.map((subcategory) => (
            <GoalRow
              key={subcategory.codigoCategoria}
              label={subcategory.nomeCategoria}
              look={categoryLook(category.codigoGrupo, subcategory.codigoCorCategoria)}
              info={infoOfSubcategory(subcategory)}
              onPress={() => onPressSubcategory(subcategory)}
            />
          ))}
        </CardRows>
      </TabPage>
    )}
  </Loaded>
);

/**
 * Without `missing`, the form accepts a total of zero, so a customer can clear all goals of a
 * category. An empty list needs no handling here because `GoalsForm` has its own message for it.
 */
export function PlanningCategoryEdit({ query, category, onSubmit }: CategoryProps & { onSubmit(): void }) {
  // The save names the budget by its start date and version, taken from the query that loaded the
  // goals, so both refer to the same version.
  const { dataInicio, codigoVersaoOrcamento } = query;

  async function save(goals: { code: number; reais: number }[]) {
    // May be shorter than the list on screen: a subcategory whose `valorOrcamentoCategoria` is
    // undefined and wasn't typed is left out by the form.
    const listaCategoria = goals.map(({ code, reais }) => ({ codigoCategoria: code, valorOrcamentoCategoria: reais }));
    // `onSubmit` closes the form, so it is called only if `run` reports success. Otherwise the
    // form stays open with what was typed.
    if (await run(() => saveSubcategoryGoals({ dataInicio, codigoVersaoOrcamento, listaCategoria }))) onSubmit();
  }

  return (
    <Loaded query={useCategoryPlan(query)}>
      {({ listaCategoria }) => (
        <GoalsForm
          title={`Metas de ${category.nomeGrupo}`}
          goals={listaCategoria.map((subcategory) => ({
            code: subcategory.codigoCategoria,
            name: subcategory.nomeCategoria,
            hint: infoOfSubcategory(subcategory).subtitle,
            reais: subcategory.valorOrcamentoCategoria,
          }))}
          button="Salvar metas"
          onSave={save}
        />
      )}
    </Loaded>
  );
}

type DetailProps = Pick<Scope, 'period' | 'banks'> & {
  query: CategoryQuery;
  subcategory: SubcategoryGoal;
  navigation: Navigation;
};

/**
 * `list` collects the period, banks and navigation, which go to the entry list unchanged.
 */
export function PlanningCategoryDetail({ query, subcategory, ...list }: DetailProps) {
  const { codigoGrupo, codigoCategoria, nomeGrupo, nomeCategoria } = subcategory;
  // Loaded apart from the entries and shown in the header's own `Loaded`, so a failure of the
  // total doesn't take the place of the list.
  const totals = useSubcategoryPlan(query, codigoCategoria);
  return (
    <FinanceEntryList
      {...list}
      filter={{ codigoGrupo, codigoCategoria, indicadorVisualizacaoOrcamento: 'S' }}
      header={
        <Loaded query={totals} what="o total desta categoria">
          {(loaded) => <GoalSummary name={`${nomeGrupo} • ${nomeCategoria}`} info={infoOfTotals(loaded)} />}
        </Loaded>
      }
    />
  );
}
