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
  /** -1 is the header; the footer comes after the last item. */
  index: number;
}

/** The platform's sectioned list in a browser. It stays quick with any number of rows. */
export const SectionList = memo(function SectionList(props: Props) {
  const { sections, renderItem, keyExtractor, renderSectionHeader, renderSectionFooter, ...frame } = props;
  const { ItemSeparatorComponent, stickySectionHeadersEnabled } = props;
  const above = renderSectionHeader ? 1 : 0;
  const below = renderSectionFooter ? 1 : 0;
  const rows = useMemo(
    () =>
      sections.flatMap((section: any, at) =>
        Array.from({ length: above + section.data.length + below }, (_, row): Row => {
          return { section, sectionKey: section.key ?? at, index: row - above };
        }),
      ),
    [sections, above, below],
  );
  const headers = useMemo(() => rows.flatMap(({ index }, row) => (index === -1 ? [row] : [])), [rows]);

  const drawRow = useCallback(
    (row: number) => {
      const { section, index } = rows[row];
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
    const { section, sectionKey, index } = rows[row];
    const item = section.data[index];
    return `${sectionKey}/${item === undefined ? `#${index}` : (keyExtractor?.(item, index) ?? item.key ?? item.id ?? index)}`;
  }

  return (
    <ListFrame
      {...(frame as object)}
      count={rows.length}
      drawRow={drawRow}
      keyOf={keyOf}
      stickyRows={stickySectionHeadersEnabled ? headers : undefined}
      methods={(scrollTo) => ({
        // The header counts as an item of its section.
        scrollToLocation: ({ sectionIndex, itemIndex, ...how }: any) =>
          scrollTo({
            ...how,
            row: rows.findIndex(({ section, index }) => section === sections[sectionIndex] && index >= itemIndex - 1),
          }),
      })}
    />
  );
});
