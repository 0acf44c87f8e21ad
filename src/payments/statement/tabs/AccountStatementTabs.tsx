import { useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { useMonths } from '@/journeys/periods/useMonths';
import { KovTabView } from '@/ui-kit/basics/KovTabView';
import { CardExtract } from '../card-bills/CardExtract';
import { shareButton } from '../download/share';
import { MonthTab } from './MonthTab';
import { getRoutes } from './routes';

interface Props {
  navigation: Navigation;
  showsFuture?: boolean;
}

/** The older version of the statement, with a tab for each account. Tabs load when they are first opened. */
export function AccountStatementTabs({ navigation, showsFuture }: Props) {
  const [routes] = useState(getRoutes);
  const [index, setIndex] = useState(0);
  const months = { Checking: useMonths(), Saving: useMonths(), Salary: useMonths() };
  const shown = routes[index].kind;
  const share = shown !== 'CreditCard' && shareButton(shown, months[shown].period.mesAno, navigation);
  function show(next: number) {
    setIndex(next);
    if (next !== index) AnalyticsCentral.getInstance().sendPiwikNavigation(routes[next].trackingName);
  }
  return (
    <ListScreen header={<NavbarHeader title="Extrato" rightIconButtons={[share]} />}>
      <KovTabView
        navigationState={{ index, routes }}
        renderHeader={(bar) => <KovTabView.TabBar {...bar} tabStyle={routes.length > 3 && roomy} />}
        onIndexChange={show}
        swipeEnabled={false} // swiping changes the month instead
        renderScene={({ index: place }) => {
          const { kind } = routes[place];
          if (kind === 'CreditCard') return <CardExtract navigation={navigation} isShown={place === index} />;
          return <MonthTab kind={kind} months={months[kind]} navigation={navigation} showsFuture={showsFuture} />;
        }}
      />
    </ListScreen>
  );
}

// With this padding, the last visible label is cut off, which shows that there are more tabs.
const roomy = { paddingHorizontal: 4 };
