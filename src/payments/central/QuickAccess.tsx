import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { IconAction } from '@/design-system/components/press/IconAction';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { KovGridContainer } from '@/ui-kit/list/KovGridContainer';
import type { Shortcut } from './home-data';
import { useOffered } from './presses';

const COLUMNS = 4;
const bottomSheetId = 'moreOptionsBottomSheet';

type Action = Shortcut & { onPress(): void };

const Grid = ({ actions }: { actions: Action[] }) => (
  <KovGridContainer
    is35Style
    numColumns={COLUMNS}
    data={actions}
    keyExtractor={({ id }) => id}
    renderItem={({ item }: { item: Action }) => (
      <IconAction
        label={item.title}
        iconProps={{ name: bankIcon(item.icon, 'fin-services') }}
        onPress={item.onPress}
        style={{ width: '100%' }}
      />
    )}
  />
);

/** A row of shortcuts. If there are too many, the rest is in a sheet. */
export function QuickAccess({ quickAccess, onPress }: { quickAccess: Shortcut[]; onPress(shortcut: Shortcut): void }) {
  const actions = useOffered(quickAccess).map((shortcut) => ({
    ...shortcut,
    onPress() {
      closeBottomSheet(bottomSheetId);
      onPress(shortcut);
    },
  }));
  if (actions.length <= COLUMNS) return <Grid actions={actions} />;

  const title = 'Mais opções';
  const showOthers = () => openBottomSheet({ bottomSheetId, title, children: <Grid actions={actions.slice(COLUMNS - 1)} /> });
  return (
    <Grid
      actions={[...actions.slice(0, COLUMNS - 1), { id: bottomSheetId, title, icon: 'ui-more-horiz', onPress: showOthers }]}
    />
  );
}
