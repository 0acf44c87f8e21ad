/*
 * Shows a row of tabs and below it the content of the chosen one. The index belongs to the parent:
 * a press only calls onChangeIndex, and the list changes when the parent passes the new index
 * back.
 */
import type { Navigation } from '@/core/navigation';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useRecords } from '@/journeys/lists/records';
import { TabRow } from '@/ui-kit/basics/TabRow';
import { LatestCharges } from '../charges';
import { Latest } from '../shared/Latest';
import { SCREEN_NAMES } from '../shared/tables';
import { idOfEntry, PixStatementStore } from '../statement/entries';
import { PixStatementRow } from '../statement/PixStatementRow';

/** The last three entries with a link to the full statement. */
function LatestEntries({ navigation }: { navigation: Navigation }) {
  // Latest expects the shape of a query, so records and reload are handed over below as data and
  // refetch.
  const { records, error, reload } = useRecords(PixStatementStore, { latest: 3 });
  return (
    <Latest
      query={{ data: records, error, refetch: reload }}
      renderRow={(entry) => <PixStatementRow key={idOfEntry(entry)} transaction={entry} navigation={navigation} />}
      empty={{ iconName: 'fin-pix', title: 'Nenhum Pix ainda', text: 'O que você enviar ou receber aparece aqui.' }}
      all={{ label: 'Ver extrato completo', onPress: () => navigation.navigate(SCREEN_NAMES.PIX_STATEMENT) }}
    />
  );
}

interface Props {
  navigation: Navigation;
  /**
   * Position in tabs, counted from 0. It must be a valid one, as the content is looked up without
   * a fallback.
   */
  indexSelected: number;
  onChangeIndex(index: number): void;
}

/**
 * The order matters: the hub starts with index 0 and returns to it on a refresh.
 */
const tabs = [
  { label: 'Extrato', Content: LatestEntries },
  { label: 'Cobranças', Content: LatestCharges },
];

/** The latest payments and the latest charges. Each list loads when its tab is opened. */
export function PixTabContainer({ navigation, indexSelected, onChangeIndex }: Props) {
  // Each tab has its own component type, so React unmounts the previous list with its state when
  // the tab changes.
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
