/*
 * Shows the Radar in two tabs, the suggestions with their notification switch and the customer's
 * positions. One query feeds both tabs. The route chooses the tab to start with, and the
 * customer's taps change it from then on. What is reported depends on whether there are positions,
 * and not on the tab that is open.
 */
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { reportStocks } from '../shared/events';
import { StocksHeader } from '../shared/StocksHeader';
import { NotificationSwitch } from './NotificationSwitch';
import { getRadar } from './operations';
import { RadarPositions } from './RadarPositions';
import { RadarSuggestionsList } from './RadarSuggestionsList';

export default function RadarFollowUpScreen({ navigation, route }: ScreenProps<{ tab?: number }>) {
  const query = useAnswer(getRadar);
  // The route's tab counts for the first render alone. After a purchase, for example, BuyScreen
  // passes 1 to open the positions.
  const [tab, setTab] = useState(route.params.tab ?? 0);
  // Has three states: undefined before the answer, then true with at least one position, or false
  // with an empty or absent list.
  const follows = query.data && Boolean(query.data.listaPosicoes?.length);
  // Reports when the state changes, so a reload with the same result doesn't report again. The
  // comparison with false keeps the time before the answer from counting as having no positions.
  useEffect(() => {
    if (follows) reportStocks('corvane/radar/acompanhar', 'Acompanhar');
    else if (follows === false) reportStocks('corvane/radar/sugestoes', 'Sugestões');
  }, [follows]);

  return (
    <ListScreen header={<StocksHeader navigation={navigation} title="Radar" />}>
      <Loaded query={query}>
        {({ listaRecomendacoes = [], listaPosicoes = [] }) => {
          const suggestions = (
            <TabPage>
              <NotificationSwitch />
              <RadarSuggestionsList navigation={navigation} suggestions={listaRecomendacoes} />
            </TabPage>
          );
          const positions = (
            <TabPage>
              <RadarPositions positions={listaPosicoes} />
            </TabPage>
          );
          return (
            <Tabs
              index={tab}
              onChange={setTab}
              tabs={[
                { title: 'Sugestões', content: suggestions },
                { title: 'Acompanhar', content: positions },
              ]}
            />
          );
        }}
      </Loaded>
    </ListScreen>
  );
}
