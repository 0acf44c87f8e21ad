import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { prefetchAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Tabs } from '@/journeys/pages/Tabs';
import { getBalances } from '../portfolio/operations';
import { Portfolio } from '../portfolio/Portfolio';
import { useAmountsEye } from '../shared/useAmountsEye';
import { useLinkChecks } from '../shared/useLinkChecks';
import { InvestmentsMenu } from './InvestmentsMenu';

type Props = ScreenProps<{ tab?: 'invest'; smartLink?: boolean }>;

const INVEST = 1;

/** Customers who come from a link may not be logged in yet, so nothing is preloaded for them. */
export function askAhead({ route: { params } }: Props) {
  return params?.tab || params?.smartLink ? undefined : prefetchAnswer(getBalances);
}

/** First screen of the investments area, with the customer's investments and the bank's offers. */
export default function InvestmentsTabsScreen({ navigation, route }: Props) {
  const { tab, smartLink } = route.params;
  const [index, setIndex] = useState(tab === 'invest' || smartLink ? INVEST : 0);
  const mayShow = useLinkChecks(smartLink, route, navigation);
  const tabs = [
    { title: 'Carteira', content: <Portfolio navigation={navigation} onInvest={() => setIndex(INVEST)} /> },
    { title: 'Investir', content: <InvestmentsMenu navigation={navigation} smartLink={smartLink} /> },
  ];
  return (
    <ListScreen header={<NavbarHeader title="Investimentos" rightIconButtons={useAmountsEye()} />}>
      {mayShow && <Tabs tabs={tabs} index={index} onChange={setIndex} />}
    </ListScreen>
  );
}
