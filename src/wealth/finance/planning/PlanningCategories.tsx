import type { Navigation } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { run } from '@/journeys/task/run';
import type { NamedGroup } from '../breakdown/useDrillDown';
import { groupLook } from '../categories/groups';
import { EntryList } from '../entries/EntryList';
import type { Scope } from '../frame/FinanceScreen';
import { infoOfCategory, infoOfGroupPlan, infoOfTotals } from './figures';
import { GoalsForm } from './GoalsForm';
import { GoalRow, GoalSummary } from './GoalViews';
import { type CategoryGoal, type GroupQuery, saveCategoryGoals } from './operations';
import { useCategoryPlan, useGroupPlan } from './queries';

// The steps after choosing a group.

interface GroupProps {
  query: GroupQuery;
  group: NamedGroup;
}

interface ListProps extends GroupProps {
  onPressSubcategory(category: CategoryGoal): void;
  /** Undefined for past periods. */
  onPressEdit?(): void;
}

export const PlanningCategoryList = ({ query, group, onPressSubcategory, onPressEdit }: ListProps) => (
  <Loaded
    query={useGroupPlan(query)}
    listIn={(plan) => plan.listaCategoria}
    empty={{ iconName: 'calendar-empty', title: `Nenhuma meta ou lançamento em ${group.nomeGrupo}` }}
  >
    {(plan) => (
      <TabPage
        footer={onPressEdit && <Button label="EDITAR" kind="secondary" width="auto" debounceTime={0} onPress={onPressEdit} />}
      >
        <GoalSummary name={group.nomeGrupo} info={infoOfGroupPlan(plan)} />
        <CardRows title="Subcategorias" empty="never">
          {plan.listaCategoria.map((category) => (
            <GoalRow
              key={category.codigoCategoria}
              label={category.nomeCategoria}
              look={groupLook(group.codigoGrupo, category.codigoCorCategoria)}
              info={infoOfCategory(category)}
              onPress={() => onPressSubcategory(category)}
            />
          ))}
        </CardRows>
      </TabPage>
    )}
  </Loaded>
);

export function PlanningCategoryEdit({ query, group, onSubmit }: GroupProps & { onSubmit(): void }) {
  const { dataInicio, codigoVersaoOrcamento } = query;

  async function save(goals: { code: number; reais: number }[]) {
    const listaCategoria = goals.map(({ code, reais }) => ({ codigoCategoria: code, valorOrcamentoCategoria: reais }));
    if (await run(() => saveCategoryGoals({ dataInicio, codigoVersaoOrcamento, listaCategoria }))) onSubmit();
  }

  return (
    <Loaded query={useGroupPlan(query)}>
      {({ listaCategoria }) => (
        <GoalsForm
          title={`Metas de ${group.nomeGrupo}`}
          goals={listaCategoria.map((category) => ({
            code: category.codigoCategoria,
            name: category.nomeCategoria,
            hint: infoOfCategory(category).subtitle,
            reais: category.valorOrcamentoCategoria,
          }))}
          button="Salvar metas"
          onSave={save}
        />
      )}
    </Loaded>
  );
}

type DetailProps = Pick<Scope, 'period' | 'banks'> & { query: GroupQuery; category: CategoryGoal; navigation: Navigation };

export function PlanningCategoryDetail({ query, category, ...list }: DetailProps) {
  const { codigoGrupo, codigoCategoria, nomeGrupo, nomeCategoria } = category;
  const totals = useCategoryPlan(query, codigoCategoria);
  return (
    <EntryList
      {...list}
      filter={{ codigoGrupo, codigoCategoria, indicadorVisualizacaoOrcamento: 'S' }}
      header={
        <Loaded query={totals} isPart>
          {(loaded) => <GoalSummary name={`${nomeGrupo} • ${nomeCategoria}`} info={infoOfTotals(loaded)} />}
        </Loaded>
      }
    />
  );
}
