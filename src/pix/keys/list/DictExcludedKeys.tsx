import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import type { KeyRecord } from '../operations';
import { KeyCards } from './KeyCards';
import { createExcludedSections } from './sections';

export default function DictExcludedKeys({ navigation, route: { params } }: ScreenProps<{ data: KeyRecord[] }>) {
  return (
    <ListScreen header={<NavbarHeader title="Chaves excluídas" />}>
      <KeyCards empty="never" sections={createExcludedSections(params.data)} navigation={navigation} />
    </ListScreen>
  );
}
