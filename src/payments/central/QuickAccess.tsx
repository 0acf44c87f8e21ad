import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { IconAction } from '@/design-system/components/press/IconAction';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { useColumns } from '@/design-system/narrow';
import { KovGridContainer } from '@/ui-kit/list/KovGridContainer';
import type { Shortcut } from './home-data';
import { useOffered } from './presses';

const bottomSheetId = 'moreOptionsBottomSheet';

type Action = Shortcut & { onPress(): void };

const Grid = ({ actions }: { actions: Action[] }) => (
  <KovGridContainer
    is35Style
    numColumns={useColumns()}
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
  const columns = useColumns();
  if (actions.length <= columns) return <Grid actions={actions} />;

  const title = 'Mais opções';
  const showOthers = () => openBottomSheet({ bottomSheetId, title, children: <Grid actions={actions.slice(columns - 1)} /> });
  return (
    <Grid
      actions={[...actions.slice(0, columns - 1), { id: bottomSheetId, title, icon: 'ui-more-horiz', onPress: showOthers }]}
    />
  );
}
