import type { KeyedMenuItem } from '@/base';
import type { ScreenProps } from '@/core/navigation';
import { EntryList } from '@/journeys/entries';
import { AbroadScreen } from '../frame/AbroadScreen';
import { menuEntries } from './menu';
import { useMenu } from './useMenu';

/** The entries of a group. The group is identified by its key, because its texts depend on the language. */
export default function MenuSublevel({ navigation, route }: ScreenProps<{ selectedItem: string }>) {
  const group = find(useMenu().tree, route.params.selectedItem);
  return (
    <AbroadScreen title={group?.texto ?? ''}>
      <EntryList entries={menuEntries(group?.subitemDeMenu ?? [])} navigation={navigation} />
    </AbroadScreen>
  );
}

const find = (items: KeyedMenuItem[], key: string): KeyedMenuItem | undefined =>
  items.find((item) => item.key === key) ?? items.map((item) => find(item.subitemDeMenu, key)).find(Boolean);
