/*
 * Shows options as tappable rows in a SheetFrame without buttons. A tap only runs the option's own
 * `onPress`; closing the sheet is up to whoever supplies it, as KovOptionsModal does by wrapping
 * each handler.
 */
import { KovFlatList } from '../list/KovFlatList';
import { KovSimpleItem } from '../row/KovSimpleItem';
import { SheetFrame } from './SheetFrame';
import type { SheetBody } from './sheet-body';

export interface MenuOption {
  title: string;
  icon?: string;
  onPress?(): void;
  accessibilityLabel?: string;
}

/** A list of actions or options. */
export function KovListSheet({ data, ...body }: SheetBody & { data: MenuOption[] | null }) {
  // Null gives an empty list. The position counts from 1 and is also the row's key, so equal
  // titles don't clash. With three options the second is announced as "2 de 3", and in the newer
  // look the third has no divider because 3 < 3 is false.
  const rows = (data ?? []).map((option, index) => ({ ...option, index: index + 1 }));
  return (
    <SheetFrame body={body} isList>
      <KovFlatList
        data={rows}
        keyExtractor={({ index }) => String(index)}
        renderItem={({ item: { title, icon, index, accessibilityLabel, onPress } }) => (
          <KovSimpleItem
            title={title}
            icon={icon}
            accessibilityLabel={accessibilityLabel}
            accessibilityHint={`${index} de ${rows.length}`}
            // The newer look has no divider below the last row.
            separator={!body.is35Style || index < rows.length}
            onPress={() => onPress?.()}
            style={{ marginHorizontal: 24, paddingHorizontal: 0 }}
          />
        )}
      />
    </SheetFrame>
  );
}
