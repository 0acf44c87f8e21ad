/*
 * Shows the whole budget with its categories and offers the ways to change it. The plan arrives
 * loaded, and the figures module turns it into texts for the summary and the rows. Pressing a row
 * reports the category to the parent, while redoing the budget navigates away. Alongside, a hook
 * tells the customer once about a recalculated budget, using a store that outlives the component.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { scopedStore } from '@/core/state';
import { isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { TabPage } from '@/journeys/pages/TabPage';
import type { NamedCategory } from '../breakdown/useDrillDown';
import { categoryLook } from '../categories/look';
import { isCurrent, type Period } from '../period/period';
import { infoOfCategory, infoOfTotals } from './figures';
import { GoalRow, GoalSummary } from './GoalViews';
import { acknowledgeRecalculation, type PlanningTotals } from './operations';
import { hasLoanOptions, openLoanOptions, redoPlanning } from './ways';

/**
 * Spending exactly the planned amount is still on track.
 */
const FULL_PERCENT = 100;

interface Props {
  plan: PlanningTotals;
  period: Period;
  navigation: Navigation;
  onPressCategory(category: NamedCategory): void;
}

export function PlanningGroupsView({ plan, period, navigation, onPressCategory }: Props) {
  useRecalculationNews(plan, navigation);
  const redo = () => redoPlanning(navigation);
  // A missing percentage counts as 0. In the current period, 100 offers to adjust the goals, and
  // 101 offers loans instead, provided that `hasLoanOptions` allows it. The label and the action
  // both depend on this value and must stay in step.
  const isOnTrack = isCurrent(period) && (plan.numeroPercentualTotalTransacao ?? 0) <= FULL_PERCENT;
  return (
    <TabPage>
      <GoalSummary name="Todas as categorias" info={infoOfTotals(plan)}>
        {(isOnTrack || hasLoanOptions()) && (
          <LinkNavigation
            size="small"
            label={isOnTrack ? 'Ajustar metas' : 'Ver opções de empréstimo'}
            onPress={isOnTrack ? redo : openLoanOptions}
            style={{ marginBottom: -12 }}
          />
        )}
      </GoalSummary>
      <CardRows title="Categorias" empty={{ iconName: 'calendar-empty', title: 'Nenhuma meta ou lançamento neste mês' }}>
        {plan.listaGrupo?.map((category) => (
          <GoalRow
            key={category.codigoGrupo}
            label={category.nomeGrupo}
            look={categoryLook(category.codigoGrupo, category.codigoCorGrupo)}
            info={infoOfCategory(category)}
            onPress={() => onPressCategory(category)}
          />
        ))}
      </CardRows>
      {isCurrent(period) && <Button label="Refazer planejamento" kind="secondary" debounceTime={0} onPress={redo} />}
    </TabPage>
  );
}

/** The last version for which the customer has seen the message. Cached answers may still report it as new. */
const told = scopedStore('customer', () => 0);

/**
 * Asks about a recalculation at most once per version while `told` keeps its value. The store
 * begins at 0, which is also the default here, so a plan without a version never triggers the
 * message.
 */
function useRecalculationNews(
  { indicadorOrcamentoRecalculado, codigoVersaoOrcamento = 0 }: PlanningTotals,
  navigation: Navigation,
) {
  // Waits for focus, so the question doesn't appear over another screen while this one is still
  // mounted below it.
  const isNews = useIsFocused() && isYes(indicadorOrcamentoRecalculado);
  useEffect(() => {
    if (!isNews || told.getState() === codigoVersaoOrcamento) return;
    // Set before the request and the question, because the effect can run again while either is
    // pending. With version 3, `told` goes from 0 to 3 and later runs stop above; version 4 would
    // ask again.
    told.setState(codigoVersaoOrcamento, true);
    // If this fails, the customer simply sees the same message again.
    acknowledgeRecalculation({ codigoVersaoOrcamento }).catch(() => {});
    // Only an explicit no opens the planning. Any other result leaves the customer here.
    void ask({
      icon: 'ui-information',
      title: 'Prontinho! Recalculamos o seu orçamento.',
      text: 'Agora você pode alterar os valores nas subcategorias ou refazer o planejamento do seu jeito, personalizando de acordo com as suas necessidades.',
      yes: 'TUDO BEM, VAMOS LÁ!',
      no: 'PLANEJAR DO MEU JEITO',
    }).then((agrees) => agrees === false && redoPlanning(navigation));
  }, [isNews, codigoVersaoOrcamento, navigation]);
}
