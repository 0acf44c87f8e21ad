import type { ScreenProps } from '@/core/navigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import type { KeyRecord } from '../operations';
import { useClientKeys } from '../queries';
import { KeyCards } from './KeyCards';
import { createExcludedSections, keysIn } from './sections';

/** `data` are the deleted keys that the screen before has shown. */
export default function DictExcludedKeys({ navigation, route: { params } }: ScreenProps<{ data: KeyRecord[] }>) {
  // Whoever has just deleted a key may get here before the new list has arrived.
  const { data: known } = useClientKeys();
  const excluded = known ? keysIn(known.keys, 'disabled') : params.data;
  return (
    <ListScreen header="Chaves excluídas">
      <KeyCards sections={createExcludedSections(excluded)} navigation={navigation} />
    </ListScreen>
  );
}
