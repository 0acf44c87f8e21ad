import type { Navigation } from '@/core/navigation';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { TabRow } from '@/ui-kit/basics/TabRow';
import { LatestCharges } from '../charges';
import { LatestEntries } from '../statement/LatestEntries';

interface Props {
  navigation: Navigation;
  indexSelected: number;
  onChangeIndex(index: number): void;
}

const tabs = [
  { label: 'Extrato', Content: LatestEntries },
  { label: 'Cobranças', Content: LatestCharges },
];

/** The latest payments and the latest charges. Each list loads when its tab is opened. */
export function PixTabContainer({ navigation, indexSelected, onChangeIndex }: Props) {
  const { Content } = tabs[indexSelected];
  return (
    <>
      <SectionHeading>Últimas movimentações</SectionHeading>
      <TabRow
        look="pills"
        chosen={indexSelected}
        tabs={tabs.map(({ label }, index) => ({ label, onPress: () => onChangeIndex(index) }))}
      />
      <Content navigation={navigation} />
    </>
  );
}
