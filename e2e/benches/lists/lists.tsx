// Shows a statement with the number of entries given in the address, either in the newer list or, with "by-day", in the older one
// with sections.
import { createRoot } from 'react-dom/client';
import { View } from 'react-native';
import { Label, List, TabularLine } from '@/design-system';
import { KovSectionList } from '@/ui-kit';

const wanted = new URLSearchParams(window.location.search);
const entries = Array.from({ length: Number(wanted.get('rows')) }, (_, index) => ({ id: index + 1 }));
const days = entries.flatMap(({ id }) => (id % 10 === 1 ? [{ title: `Dia ${id}`, data: entries.slice(id - 1, id + 9) }] : []));

const drawEntry = ({ item }: { item: (typeof entries)[number] }) => (
  <TabularLine
    label={`Lançamento ${item.id}`}
    value="R$ 87,32"
    prefixIconProps={{ name: 'barcode' }}
    lines={[{ description: '25/12/2026', value: 'À vista' }]}
    onPress={() => undefined}
  />
);

createRoot(document.getElementById('root') as HTMLElement).render(
  <View style={{ flex: 1, padding: 16 }}>
    {wanted.has('by-day') ? (
      <KovSectionList
        sections={days}
        renderItem={drawEntry}
        renderSectionHeader={({ section }) => <Label>{section.title}</Label>}
        stickySectionHeadersEnabled
      />
    ) : (
      <List data={entries} renderItem={drawEntry} dividerProps={{}} />
    )}
  </View>,
);
