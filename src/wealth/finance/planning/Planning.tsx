/*
 * Runs the budget screen as a series of steps inside one `FinanceScreen`. The frame supplies the
 * period and banks, `WithPlan` loads the budget for them, and `step` picks the view from the
 * drill-down state and `isEditing`. Each view moves on by calling back into that state, and the
 * back action undoes one level. The steps below the categories build their query from the loaded
 * plan, so they can't be shown before it.
 */
import { type ReactNode, useState } from 'react';
import { useCanOpen } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { useDrillDown } from '../breakdown/useDrillDown';
import { FinanceScreen, type Scope } from '../frame/FinanceScreen';
import { addRevenueOrExpense, banksView, financialDay } from '../frame/options';
import { isCurrent } from '../period/period';
import type { FinanceProps } from '../shared/leave';
import { hasBudget } from './figures';
import type { PlanningTotals, SubcategoryGoal } from './operations';
import { PlanningCategoryDetail, PlanningCategoryEdit, PlanningCategoryList } from './PlanningCategories';
import { PlanningGroupsView } from './PlanningGroupsView';
import { PlanningInvitation } from './PlanningInvitation';
import { planningQuery, usePlanning } from './queries';

/**
 * Kept as one shared object because the screen filters it out of `options` by identity. A copy in
 * the list would no longer be recognised.
 */
const createGoal = {
  label: 'Criar objetivo',
  iconName: 'flag',
  act: ({ navigation }: FinanceProps) => navigation.navigate('GoalObjectivesScreen'),
};

const options = [
  ...addRevenueOrExpense('PLANEJAMENTO||INSERIR_LANCAMENTO'),
  createGoal,
  banksView('PLANEJAMENTO||VER_ATUALIZACAO_BANCOS'),
  financialDay,
];

/** The goals of a period and what has been spent: by category, by subcategory and by entry. */
export default function Planning(screen: FinanceProps) {
  const { navigation } = screen;
  const { category, subcategory, chooseCategory, chooseSubcategory, back } = useDrillDown<SubcategoryGoal>();
  // Separate from the drill-down, so that ending the editing returns to the list of the same
  // category.
  const [isEditing, setEditing] = useState(false);
  const canCreateGoal = useCanOpen('GoalObjectivesScreen');
  const endEditing = () => setEditing(false);

  // The order of the checks is the order of the steps: no category shows the groups, a subcategory
  // shows its entries, and only a category alone can be edited or listed.
  function step({ period, banks }: Scope, plan: PlanningTotals) {
    if (!category)
      return <PlanningGroupsView plan={plan} period={period} navigation={navigation} onPressCategory={chooseCategory} />;
    const { codigoVersaoOrcamento = 0 } = plan;
    // Adds the budget version and the category to the period's query. A plan without a version is
    // queried as version 0.
    const query = { ...planningQuery(period, banks), codigoVersaoOrcamento, codigoGrupo: category.codigoGrupo };
    if (subcategory)
      return (
        <PlanningCategoryDetail query={query} subcategory={subcategory} period={period} banks={banks} navigation={navigation} />
      );
    if (isEditing) return <PlanningCategoryEdit query={query} category={category} onSubmit={endEditing} />;
    // Only the goals of the current period can be edited. Leaving the callback undefined is what
    // removes the button in the list.
    const onPressEdit = isCurrent(period) ? () => setEditing(true) : undefined;
    return (
      <PlanningCategoryList query={query} category={category} onPressSubcategory={chooseSubcategory} onPressEdit={onPressEdit} />
    );
  }

  // While editing, the options go away along with the selectors, and back ends the editing before
  // it leaves the category.
  return (
    <FinanceScreen
      {...screen}
      title="Planejamento"
      view="PLANEJAMENTO_FINANCEIRO"
      periods={{ past: 7 }}
      // Choosing another month or bank would discard what the customer has typed.
      hides={{ banks: isEditing, periods: isEditing }}
      options={isEditing ? [] : options.filter((option) => option !== createGoal || canCreateGoal)}
      onboarding="FinancialPlannings"
      newEntry={subcategory && knownOf(subcategory)}
      onBack={isEditing ? endEditing : back}
    >
      {(scope) => (
        <WithPlan {...scope} navigation={navigation}>
          {(plan) => step(scope, plan)}
        </WithPlan>
      )}
    </FinanceScreen>
  );
}

/**
 * `children` is a function, so a step is built only with a plan at hand.
 */
type WithPlanProps = Scope & Pick<FinanceProps, 'navigation'> & { children(plan: PlanningTotals): ReactNode };

/** Loads the budget of the period, because each step needs the number of its version. */
function WithPlan({ period, banks, navigation, children }: WithPlanProps) {
  // A plan for which `hasBudget` is false counts as an empty list, even if it has groups. The
  // current period then invites the customer to create a budget, while other periods only get a
  // message.
  return (
    <Loaded
      query={usePlanning(period, banks)}
      listIn={(plan) => (hasBudget(plan) ? plan.listaGrupo : [])}
      empty={
        isCurrent(period) ? (
          <TabPage>
            <PlanningInvitation navigation={navigation} />
          </TabPage>
        ) : (
          { iconName: 'calendar-empty', title: 'Você não tinha planejamento neste período' }
        )
      }
    >
      {children}
    </Loaded>
  );
}

/** Budgets only have subcategories for expenses, so this is "D" even if the customer adds income. */
const knownOf = (subcategory: SubcategoryGoal) => ({
  ...subcategory,
  codigoCorGrupo: subcategory.codigoCorCategoria,
  codigoNaturezaContabilCategoria: subcategory.codigoGrupo ? 'D' : '',
});
