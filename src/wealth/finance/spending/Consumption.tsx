import { useDrillDown } from '../breakdown/useDrillDown';
import { FinanceScreen } from '../frame/FinanceScreen';
import { addRevenueOrExpense, banksView, financialDay } from '../frame/options';
import { MONTHS_AHEAD } from '../period/period';
import type { FinanceProps } from '../shared/leave';
import type { CategorySpending } from './operations';
import { SpendingByCategory, SpendingByGroup, SpendingEntries } from './steps';

const options = [
  ...addRevenueOrExpense('MEUS_GASTOS||INSERIR_LANCAMENTO'),
  banksView('MEUS_GASTOS||VER_ATUALIZACAO_BANCOS'),
  financialDay,
];

/** Spending by group, by category and by entry. */
export default function Consumption(screen: FinanceProps) {
  const { group, category, chooseGroup, chooseCategory, back } = useDrillDown<CategorySpending>();
  return (
    <FinanceScreen
      {...screen}
      title="Meus gastos"
      view="PERFIL_CONSUMO"
      periods={{ hasRange: true, ahead: MONTHS_AHEAD }}
      options={options}
      onboarding="Meus gastos"
      newEntry={category && knownOf(category)}
      onBack={back}
    >
      {(scope) => {
        if (category) return <SpendingEntries {...scope} category={category} navigation={screen.navigation} />;
        if (group) return <SpendingByCategory {...scope} group={group} onChoose={chooseCategory} />;
        return <SpendingByGroup {...scope} onChoose={chooseGroup} />;
      }}
    </FinanceScreen>
  );
}

function knownOf(category: CategorySpending) {
  const { codigoCategoria, codigoCorGrupo, codigoGrupo, codigoNaturezaContabilCategoria, nomeCategoria, nomeGrupo } = category;
  return { codigoCategoria, codigoCorGrupo, codigoGrupo, codigoNaturezaContabilCategoria, nomeCategoria, nomeGrupo };
}
