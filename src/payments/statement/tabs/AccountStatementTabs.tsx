/*
 * Shows the statement tabs that apply to the customer and holds the state they share: the selected
 * index and a chosen month for each account kind. The months live here rather than inside the tabs
 * because the share button in the bar needs the month of the tab in front. The index leads to a
 * route, and the route's kind decides between the card bills and a MonthTab.
 */
import { useState } from 'react';
import { modeOf } from '@/core/accounts';
import { AnalyticsCentral } from '@/core/analytics';
import { inPilot } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { useMonths } from '@/journeys/periods/useMonths';
import { KovTabView } from '@/ui-kit/basics/KovTabView';
import { CardExtract } from '../card-bills/CardExtract';
import { shareButton } from '../download/share';
import { PILOT_APP_CONSTANTS } from '../pilots';
import { MonthTab } from './MonthTab';

const corrente = { key: '0', kind: 'Checking', title: 'CONTA CORRENTE', trackingName: 'AccountStatement' } as const;
const cartoes = { key: '1', kind: 'CreditCard', title: 'FATURA DO CARTÃO', trackingName: 'BillView' } as const;
const poupanca = { key: '2', kind: 'Saving', title: 'POUPANÇA', trackingName: 'AccountSaving' } as const;
const salario = { key: '3', kind: 'Salary', title: 'CONTA SALÁRIO', trackingName: 'AccountStatementSalary' } as const;

/** The tabs for this customer. */
function getRoutes() {
  // Must come first: these customers get the single tab even if isContaPoupanca would hold for
  // them too.
  if (KovUser.isPJ() || KovUser.isBrotal() || modeOf(KovUser.account) === 'AAI') return [corrente];
  if (KovUser.isContaPoupanca()) return [poupanca, cartoes];
  return [corrente, cartoes, poupanca, ...(inPilot(PILOT_APP_CONSTANTS.SALARY_STATEMENT) ? [salario] : [])];
}

interface Props {
  navigation: Navigation;
  showsFuture?: boolean;
}

/** The older version of the statement, with a tab for each account. Tabs load when they are first opened. */
export function AccountStatementTabs({ navigation, showsFuture }: Props) {
  // React calls getRoutes only for the first render, so the index keeps pointing to the same tab
  // for as long as the screen is open.
  const [routes] = useState(getRoutes);
  const [index, setIndex] = useState(0);
  // Hooks have to run in the same order on each render, so all three are called even for tabs the
  // customer doesn't have. Each kind keeps its own month while others are shown.
  const months = { Checking: useMonths(), Saving: useMonths(), Salary: useMonths() };
  const shown = routes[index].kind;
  // Card bills have no entry in months, so they must be ruled out before the lookup.
  const share = shown !== 'CreditCard' && shareButton(shown, months[shown].period.mesAno, navigation);
  function show(next: number) {
    setIndex(next);
    // Here index is still the old value, as setIndex takes effect in the next render. Pressing the
    // tab that is already open therefore sends nothing.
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
