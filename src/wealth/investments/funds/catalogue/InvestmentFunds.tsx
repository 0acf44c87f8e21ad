/*
 * Hosts the tabs for the customer's own, the suggested and the available funds. Once the link
 * checks pass, Lists loads holdings and funds. The holdings and the route settle the first tab,
 * and after that only the customer moves it. The two catalogue tabs share one query and differ in
 * the test that a fund has to pass. Opening a tab and leaving the area are reported only for
 * customers who came from a link.
 */
import { useEffect, useState } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { useBack } from '@/journeys/flow/useBack';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded } from '@/journeys/pages/Loaded';
import { Tabs } from '@/journeys/pages/Tabs';
import { isFund, useHoldings } from '../../portfolio/holdings';
import { highestRiskOf } from '../../profile/risk';
import { report } from '../../shared/events';
import { useAmountsEye } from '../../shared/useAmountsEye';
import { useLinkChecks } from '../../shared/useLinkChecks';
import type { Fund } from '../operations';
import { useFunds } from '../queries';
import { FundList } from './FundList';
import { FLOW_INVEST, FLOW_MY_FOUNDS, firstFlow, linkEventOf } from './flows';
import { MyFunds } from './MyFunds';
import { SuggestionGate } from './SuggestionGate';

interface Params {
  /**
   * May arrive as text, so it goes through Number before it is compared.
   */
  flow?: number | string;
  screenRequest?: 'INVEST';
  smartLink?: boolean;
  // What the menu already knows of the customer. This screen asks the bank itself.
  containsInvestorProfile?: boolean;
  containsFunds?: boolean;
  flowFromMenuRenderizado?: boolean;
}

export default function InvestmentFunds({ navigation, route }: ScreenProps<Params>) {
  const params = route.params;
  const mayShow = useLinkChecks(params.smartLink, route, navigation);
  useBack(() => {
    // Only as the first screen in the stack does this one report the exit and close the whole
    // bundle.
    if (navigation.getState().index > 0) return navigation.goBack();
    reportLink(params, 'Desistiu de visualizar', params.flow ?? FLOW_INVEST);
    KovBundleNavigation.closeBundle();
  });
  return (
    <ListScreen header={<NavbarHeader title="Fundos de investimento" rightIconButtons={useAmountsEye()} />}>
      {mayShow && <Lists navigation={navigation} params={params} />}
    </ListScreen>
  );
}

function reportLink({ smartLink }: Params, ...[verb, flow]: Parameters<typeof linkEventOf>) {
  // Nothing is reported without a link, or when there is no event for this flow.
  const event = smartLink && linkEventOf(verb, flow);
  if (event) report(event, 'InvestmentFunds');
}

function Lists({ navigation, params }: { navigation: Navigation; params: Params }) {
  // Without a flow, a link leads to the catalogue and any other way in leads to the customer's own
  // funds.
  const { flow = params.smartLink ? FLOW_INVEST : FLOW_MY_FOUNDS, screenRequest, smartLink } = params;
  const holdings = useHoldings();
  const funds = useFunds();
  const [shown, setShown] = useState<number>();
  // Setting state while rendering makes React start over before showing this result, and the test
  // for undefined keeps it from looping. A failed query counts as holding no funds, so the tabs
  // open anyway. Later answers don't move the customer to another tab.
  if (shown === undefined && (holdings.data || holdings.error)) {
    setShown(firstFlow(holdings.data?.some(isFund) ?? false, screenRequest === 'INVEST' || Number(flow) !== FLOW_MY_FOUNDS));
  }
  // Runs for the first tab and again after each change, but not before the first tab is settled.
  useEffect(() => {
    if (shown !== undefined) reportLink({ smartLink }, 'Acessou', shown);
  }, [shown, smartLink]);

  // Without a test all funds are shown. The suggestions pass one that compares risk codes: if the
  // highest for the profile is 3, a fund with 3 is shown and one with 4 isn't.
  const list = (isOffered: (fund: Fund) => boolean = () => true) => (
    <Loaded query={funds}>
      {(all) => <FundList funds={all.filter(isOffered)} navigation={navigation} onRefresh={funds.refetch} />}
    </Loaded>
  );
  // `shown` is both a flow number and an index into this list, so the order of the tabs must agree
  // with the flow constants.
  const tabs = [
    {
      title: 'Meus fundos',
      content: <MyFunds navigation={navigation} smartLink={smartLink} onInvest={() => setShown(FLOW_INVEST)} />,
    },
    {
      title: 'Sugeridos',
      content: (
        <SuggestionGate navigation={navigation}>
          {(profile) => list((fund) => fund.codigoTipoRiscoFundo <= highestRiskOf(profile))}
        </SuggestionGate>
      ),
    },
    { title: 'Disponíveis', content: list() },
  ];
  // Waits for the first tab, not for the holdings themselves. Their error is removed because a tab
  // is chosen even then, and the available funds don't depend on them.
  return (
    <Loaded query={{ ...holdings, data: shown, error: null }}>
      {(index) => <Tabs tabs={tabs} index={index} onChange={setShown} />}
    </Loaded>
  );
}
