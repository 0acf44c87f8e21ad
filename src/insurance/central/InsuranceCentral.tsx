import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { BONDS_TAB } from '../bonds/records';
import { Titles } from '../bonds/titles/Titles';
import { GroupTab } from './GroupTab';
import type { InsuranceGroup } from './operations';
import { groupsQuery, proposalsQuery } from './queries';

type Props = ScreenProps<{ activeTab?: string }>;

const firstTab = ({ params }: Props['route']) => params?.activeTab ?? 'residencial';

export async function askAhead({ route }: Props) {
  const { grupos } = await queryClient.fetchQuery(groupsQuery);
  const first = grupos.find(({ aba }) => aba === firstTab(route));
  if (first) await queryClient.prefetchQuery(proposalsQuery(first.grupoId));
}

export default function InsuranceCentral({ navigation, route }: Props) {
  const query = useQuery(groupsQuery, queryClient);
  // Bonds are stored in separate systems.
  const contentOf = (group: InsuranceGroup) =>
    group.aba === BONDS_TAB ? (
      <TabPage>
        <Titles navigation={navigation} />
      </TabPage>
    ) : (
      <GroupTab group={group} navigation={navigation} />
    );
  const [activeTab, setActiveTab] = useState(firstTab(route));
  return (
    <ListScreen header={<NavbarHeader title="Meus seguros" />}>
      <Loaded query={query} isList>
        {({ grupos }) => (
          <Tabs
            tabs={grupos.map((group) => ({ title: group.titulo, content: contentOf(group) }))}
            index={Math.max(
              0,
              grupos.findIndex(({ aba }) => aba === activeTab),
            )}
            onChange={(index) => setActiveTab(grupos[index].aba)}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
