/*
 * The main screen of one goal. It loads the goal by the code in the route, and from there the
 * customer can invest more, redeem, see the composition, link investments or give the goal up. The
 * header and the footer wait for the loaded goal, since their actions need its data. The content
 * depends on whether anything is linked to the goal yet.
 */
import type { Navigation } from '@/core/navigation';
import { onlyCurrent } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { useCanOpen } from '@/journeys/entries';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { contributionTo, goalFlow } from '../create/flow';
import { GoalCard } from '../GoalCard';
import { type DetailedGoal, type GoalProps, keyOf, useGoal } from '../goal';
import { redemptionFlow } from '../redeem/flow';
import { AllocationChartView, NothingLinked } from './Composition';
import { GoalProjection } from './GoalProjection';
import { GoalValueView } from './GoalValueView';

function GoalContent({ goal, navigation }: { goal: DetailedGoal; navigation: Navigation }) {
  const assets = goal.listaOcorrenciaTabela;
  // Without investments there is nothing to chart, project or redeem, so the tabs are replaced by
  // the invitation to link something. The plan's amounts are still shown, because they belong to
  // the contract.
  if (assets.length === 0) {
    return (
      <TabPage>
        <GoalCard goal={goal} />
        <NothingLinked onLink={() => navigation.push('ChangeInvestmentScene', keyOf(goal))} />
        <GoalValueView goal={goal} />
      </TabPage>
    );
  }
  // The redemption flow starts with the whole loaded goal and no amounts chosen, while the
  // composition screen gets only the contract code and loads the goal itself.
  const distribution = (
    <TabPage>
      <GoalCard goal={goal} />
      <CardRows>
        <NavigationLine
          label="Composição"
          prefixIconProps={{ name: 'business-graph-bar' }}
          onPress={() => navigation.push('GoalCompositionScene', keyOf(goal))}
        />
        <NavigationLine
          label="Resgatar"
          prefixIconProps={{ name: 'banking-money-receive' }}
          onPress={() => redemptionFlow.begin({ goal, amounts: {} }, navigation)}
        />
      </CardRows>
      <AllocationChartView assets={assets} by="class" />
    </TabPage>
  );
  const projection = (
    <TabPage>
      <GoalProjection goal={goal} />
      <GoalValueView goal={goal} />
    </TabPage>
  );
  return (
    <Tabs
      tabs={[
        { title: 'DISTRIBUIÇÃO', content: distribution },
        { title: 'PROJEÇÃO', content: projection },
      ]}
    />
  );
}

export default function GoalDetailScene({ navigation, route }: GoalProps) {
  // After a lost answer, customers check here whether they have redeemed anything.
  const query = onlyCurrent(useGoal(route.params));
  // Undefined until the goal has been loaded. The delete button and the footer depend on it, so
  // neither can begin an action without a goal.
  const goal = query.data;
  // The footer leads into the goal flow, whose first step is GoalCreateScene, so the button is
  // shown only if that screen can be opened.
  const canInvest = useCanOpen('GoalCreateScene');
  const deleteGoalButton = goal && {
    iconProps: { name: 'ui-delete' },
    accessibilityLabel: 'Desistir do objetivo',
    // Unlike the other screens opened here, this one takes the goal itself from its params and
    // doesn't load it.
    onPress: () => navigation.push('GoalGiveUpScene', { goal }),
  };
  return (
    <ListScreen
      header={<NavbarHeader title="Objetivo" rightIconButtons={deleteGoalButton} />}
      footer={goal && canInvest && <Button label="Investir" onPress={() => goalFlow.begin(contributionTo(goal), navigation)} />}
    >
      <Loaded query={query}>{(found) => <GoalContent goal={found} navigation={navigation} />}</Loaded>
    </ListScreen>
  );
}
