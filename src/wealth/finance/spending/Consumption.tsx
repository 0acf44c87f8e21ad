/*
 * Shows one of three spending steps inside the common frame, depending on how far the customer has
 * drilled down. `useDrillDown` holds the chosen category and subcategory, and each step gets the
 * functions that change them. The frame supplies the scope, with the period and the banks, to the
 * step shown.
 */
import { useDrillDown } from '../breakdown/useDrillDown';
import { FinanceScreen } from '../frame/FinanceScreen';
import { addRevenueOrExpense, banksView, financialDay } from '../frame/options';
import { MONTHS_AHEAD } from '../period/period';
import type { FinanceProps } from '../shared/leave';
import type { SubcategorySpending } from './operations';
import { SpendingByCategory, SpendingBySubcategory, SpendingEntries } from './steps';

const options = [
  ...addRevenueOrExpense('MEUS_GASTOS||INSERIR_LANCAMENTO'),
  banksView('MEUS_GASTOS||VER_ATUALIZACAO_BANCOS'),
  financialDay,
];

/** Spending by category, by subcategory and by entry. */
export default function Consumption(screen: FinanceProps) {
  const { category, subcategory, chooseCategory, chooseSubcategory, back } = useDrillDown<SubcategorySpending>();
  return (
    <FinanceScreen
      {...screen}
      title="Meus gastos"
      view="PERFIL_CONSUMO"
      periods={{ hasRange: true, ahead: MONTHS_AHEAD }}
      options={options}
      onboarding="Meus gastos"
      newEntry={subcategory}
      onBack={back}
    >
      {(scope) => {
        // The deepest choice goes first: if the category is still set once a subcategory is
        // chosen, testing it first would keep the entries out of reach.
        if (subcategory) return <SpendingEntries {...scope} subcategory={subcategory} navigation={screen.navigation} />;
        if (category) return <SpendingBySubcategory {...scope} category={category} onChoose={chooseSubcategory} />;
        return <SpendingByCategory {...scope} onChoose={chooseCategory} />;
      }}
    </FinanceScreen>
  );
}
