/*
 * Holds the widgets for balances, spending, planning and goals. Each wraps its content in a
 * WidgetFrame, whose header links to the full screen. Those that load data themselves pass their
 * query to WidgetContent, and planning and goals also load again when their topic is published on
 * the event bus.
 */
import type { Given, ScreenName } from '@/core/navigation';
import { type Entry, EntryTiles, useCanOpen } from '@/journeys/entries';
import { WidgetContent } from '@/journeys/widget';
import { type Goal, keyOf, useGoals } from '../../investments/goals/goal';
import { NewestGoals } from '../../investments/goals/NewestGoals';
import { bringMoney, linkBank } from '../banks/ways';
import { hasBudget } from '../planning/figures';
import { PlanningInvitation } from '../planning/PlanningInvitation';
import { PlanningView } from '../planning/PlanningView';
import { usePlanning } from '../planning/queries';
import { financeClick } from '../shared/tracking';
import { SpendingBars } from '../spending/SpendingBars';
import { NO_SPENDING, useSpending } from '../spending/spending';
import { BalancesCard } from '../statement/BalancesCard';
import { Nothing, placeEntry, useUpdateTopic, WidgetFrame, type WidgetProps } from './WidgetFrame';

/**
 * The ids differ even where the target is the same, as for account and card. The agenda entry
 * takes its id, target and event from placeEntry and only adds an icon.
 */
const shortcuts: Entry[] = [
  { id: 'account', label: 'Adicionar conta', iconName: 'bank', target: linkBank },
  { id: 'card', label: 'Adicionar cartão', iconName: 'credit-card', target: linkBank },
  { id: 'money', label: 'Trazer\ndinheiro', iconName: 'banking-money-receive', target: bringMoney },
  { ...placeEntry('Agenda', 'Agenda financeira', 'VER_AGENDA_FINANCEIRA_QA'), iconName: 'ui-calendar' },
];

export function MultibankWidget({ banks, period, navigation }: WidgetProps) {
  // Makes a press handler: the first call fixes event, screen and parameters, the second reports
  // the click and navigates. Calling it in the JSX therefore opens nothing yet.
  const opener =
    <Name extends ScreenName>(event: string, screen: Name, ...params: Given<Name>) =>
    () => {
      financeClick(event);
      navigation.navigate(screen, ...params);
    };
  return (
    <WidgetFrame title="Extrato multibanco" more={['EventsStatement', 'VER_EXTRATO_MULTIBANCO']} navigation={navigation} isBare>
      <BalancesCard
        banks={banks}
        period={period}
        onPressBalance={opener('ABRIU_SALDO_DAS_CONTAS', 'BalancesDetails')}
        onPressExpected={opener('ABRIU_AGENDAMENTOS', 'FutureEvents', { comeFromHome: true })}
      />
      <EntryTiles entries={shortcuts} navigation={navigation} />
    </WidgetFrame>
  );
}

/**
 * An empty list of categories is a valid answer and gets a text of its own, apart from loading and
 * failure, which are left to WidgetContent.
 */
export const SpendingWidget = ({ period, banks, navigation }: WidgetProps) => (
  <WidgetFrame title="Meus gastos" more={['Consumption', 'VER_MEUS_GASTOS']} navigation={navigation}>
    <WidgetContent query={useSpending(period, banks)}>
      {({ categories }) =>
        categories.length > 0 ? <SpendingBars data={categories} alwaysShown /> : <Nothing text={NO_SPENDING} />
      }
    </WidgetContent>
  </WidgetFrame>
);

export function PlanningWidget({ period, banks, navigation }: WidgetProps) {
  const query = usePlanning(period, banks);
  useUpdateTopic('UPDATE_PLANNING_WIDGET', query.refetch);
  // Three cases: no data yet gives false and a card, a plan without a budget gives true and the
  // bare invitation, a plan with a budget gives false and the card with its figures.
  const hasNone = query.data !== undefined && !hasBudget(query.data);
  return (
    <WidgetFrame title="Planejamento" more={['Planning', 'VER_PLANEJAMENTO_FINANCEIRO']} navigation={navigation} isBare={hasNone}>
      <WidgetContent query={query}>
        {(plan) => (hasNone ? <PlanningInvitation navigation={navigation} /> : <PlanningView data={plan} alwaysShown />)}
      </WidgetContent>
    </WidgetFrame>
  );
}

/**
 * Shows the newest goals, and offers to create one. Only the key of a goal is passed on to its
 * detail screen, not the goal itself.
 */
export function GoalsWidget({ navigation }: WidgetProps) {
  const query = useGoals();
  const canCreate = useCanOpen('GoalObjectivesScreen');
  useUpdateTopic('UPDATE_GOALS_WIDGET', query.refetch);
  // With no goals and no way to create one, the widget would be an empty frame. While loading,
  // data is undefined and the frame stays. This return has to come after the hooks, which must run
  // on every render; the subscription also lets the widget reappear when a goal is added.
  if (!canCreate && query.data?.length === 0) return null;

  function create() {
    financeClick('CRIAR_ OBJETIVO_INFORCARD');
    navigation.navigate('GoalObjectivesScreen');
  }

  function open(goal: Goal) {
    financeClick('DETALHAR_OBJETIVO');
    navigation.navigate('GoalDetailScene', keyOf(goal));
  }

  return (
    <WidgetFrame title="Objetivos de vida" more={['GoalsList', 'VER_MEUS_OBJETIVOS']} navigation={navigation} isBare>
      <WidgetContent query={query}>{(goals) => <NewestGoals goals={goals} onCreate={create} onOpen={open} />}</WidgetContent>
    </WidgetFrame>
  );
}
