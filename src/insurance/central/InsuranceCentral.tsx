import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { fetchAnswer, prefetchAnswer, useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { BONDS_TAB } from '../bonds/records';
import { Titles } from '../bonds/titles/Titles';
import { GroupTab } from './GroupTab';
import { type InsuranceGroup, listGroupedProposals, listGroups } from './operations';

type Props = ScreenProps<{ activeTab?: string }>;

const firstTab = ({ params }: Props['route']) => params?.activeTab ?? 'residencial';

export async function askAhead({ route }: Props) {
  const { grupos } = await fetchAnswer(listGroups);
  const first = grupos.find(({ aba }) => aba === firstTab(route));
  if (first) await prefetchAnswer(listGroupedProposals, { grupoId: first.grupoId });
}

export default function InsuranceCentral({ navigation, route }: Props) {
  const query = useAnswer(listGroups);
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
      <Loaded query={query}>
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
