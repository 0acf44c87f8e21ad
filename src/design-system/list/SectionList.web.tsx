import { memo, type Ref, useCallback, useMemo } from 'react';
import type { SectionListProps } from 'react-native';
import { drawPart } from './drawPart';
import { ListFrame } from './ListFrame';

interface Props extends SectionListProps<any, any> {
  ref?: Ref<any>;
}

interface Row {
  section: any;
  sectionKey: string | number;
  /** -1 is the section's header. The footer comes after the last item. */
  index: number;
}

/** Replaces React Native's sectioned list in browsers, where that one is too slow for long lists. */
export const SectionList = memo(function SectionList(props: Props) {
  const { sections, renderItem, keyExtractor, renderSectionHeader, renderSectionFooter, ...frame } = props;
  const { ItemSeparatorComponent, stickySectionHeadersEnabled } = props;
  const above = renderSectionHeader ? 1 : 0;
  const below = renderSectionFooter ? 1 : 0;
  // We only store where each section starts. An object for every row would take too long with thousands of rows.
  const { starts, count } = useMemo(() => {
    let count = 0;
    const starts = sections.map(({ data }: any) => {
      const start = count;
      count += above + data.length + below;
      return start;
    });
    return { starts, count };
  }, [sections, above, below]);

  function rowAt(row: number): Row {
    const at = starts.findLastIndex((start) => start <= row);
    return { section: sections[at], sectionKey: sections[at].key ?? at, index: row - starts[at] - above };
  }

  const drawRow = useCallback(
    (row: number) => {
      const { section, index } = rowAt(row);
      const { data } = section;
      if (index === -1) return renderSectionHeader?.({ section });
      if (index === data.length) return renderSectionFooter?.({ section });
      return (
        <>
          {(section.renderItem ?? renderItem)?.({ item: data[index], index, section })}
          {index < data.length - 1 && drawPart(section.ItemSeparatorComponent ?? ItemSeparatorComponent)}
        </>
      );
    },
    [props],
  );

  function keyOf(row: number) {
    const { section, sectionKey, index } = rowAt(row);
    const item = section.data[index];
    return `${sectionKey}/${item === undefined ? `#${index}` : (keyExtractor?.(item, index) ?? item.key ?? item.id ?? index)}`;
  }

  return (
    <ListFrame
      {...(frame as object)}
      count={count}
      drawRow={drawRow}
      keyOf={keyOf}
      stickyRows={stickySectionHeadersEnabled && above ? starts : undefined}
      methods={(scrollTo) => ({
        // React Native counts the section's header as its first item.
        scrollToLocation: ({ sectionIndex, itemIndex, ...how }: any) =>
          scrollTo({
            ...how,
            row: starts[sectionIndex] + Math.max(0, itemIndex - 1 + above),
          }),
      })}
    />
  );
});
