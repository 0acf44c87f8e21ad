import { useState } from 'react';
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { TabRow } from './TabRow';

type GroupItem = string | { name?: string; label?: string; accessibilityLabel?: string; [more: string]: any };

export interface KovButtonGroupProps extends Box {
  items: GroupItem[];
  /** By default the group selects the first item, and then whichever was pressed. */
  selected?: GroupItem;
  onPressItem?(item: any): void;
  header?: string;
  buttonStyle?: string;
}

const STYLES = { DEFAULT: 'default', TABBED: 'tabbed' };

const nameOf = (item: GroupItem) => (typeof item === 'string' ? item : (item.label ?? item.name ?? ''));

/** A row of items of which one is marked. */
function ButtonGroup({ items, selected, onPressItem, header, buttonStyle, style, ...props }: KovButtonGroupProps) {
  const [own, setOwn] = useState(items[0]);
  const marked = selected ?? own;
  return (
    <View {...a11y(props)} style={[{ gap: 8 }, style]}>
      {header ? <SectionHeading>{header}</SectionHeading> : null}
      <TabRow
        look={buttonStyle === STYLES.TABBED ? 'tabs' : 'pills'}
        // Compared by name, because some screens create new item records on every render.
        chosen={items.findIndex((item) => marked !== undefined && nameOf(item) === nameOf(marked))}
        tabs={items.map((item) => ({
          label: nameOf(item),
          accessibilityLabel: typeof item === 'string' ? undefined : item.accessibilityLabel,
          onPress() {
            setOwn(item);
            onPressItem?.(item);
          },
        }))}
      />
    </View>
  );
}

export const KovButtonGroup = Object.assign(ButtonGroup, { STYLES });
