/*
 * Shows the investments of one goal twice, grouped by class and by risk, in two tabs built by the
 * same function. From here the customer can link further investments or begin a contribution to
 * the goal. A goal without investments gets the message with the link action instead of the tabs.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { contributionTo, goalFlow } from '../create/flow';
import { type GoalAsset, type GoalProps, keyOf, useGoal } from '../goal';
import { AllocationChartView, AssetRows, NothingLinked } from './Composition';
import type { SliceKind } from './slices';

export default function GoalCompositionScene({ navigation, route }: GoalProps) {
  const query = useGoal(route.params);
  const goal = query.data;
  // Used by the row in both tabs and by the empty message. Only the contract code is passed on,
  // and the next screen loads the goal by it.
  const changeInvestments = () => navigation.push('ChangeInvestmentScene', keyOf(route.params));
  // The grouping goes to the chart and to the rows alike, so within a tab both name the same
  // classes or risks.
  const tab = (title: string, by: SliceKind, assets: GoalAsset[]) => ({
    title,
    content: (
      <TabPage>
        <AllocationChartView assets={assets} by={by} />
        <AssetRows assets={assets} by={by} />
        <CardRows>
          <NavigationLine label="Alterar" description="Vincular outros investimentos" onPress={changeInvestments} />
        </CardRows>
      </TabPage>
    ),
  });
  return (
    <ListScreen
      header="Composição"
      footer={
        goal && <Button label="INVESTIR MAIS NESTE OBJETIVO" onPress={() => goalFlow.begin(contributionTo(goal), navigation)} />
      }
    >
      <Loaded
        query={query}
        listIn={({ listaOcorrenciaTabela: assets }) => assets}
        empty={<NothingLinked onLink={changeInvestments} />}
      >
        {({ listaOcorrenciaTabela: assets }) => <Tabs tabs={[tab('CLASSE', 'class', assets), tab('RISCO', 'risk', assets)]} />}
      </Loaded>
    </ListScreen>
  );
}
