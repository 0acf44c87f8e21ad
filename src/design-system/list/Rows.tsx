import { memo, type ReactNode, type Ref, useImperativeHandle, useMemo } from 'react';
import { type NearRows, type Target, useNearRows } from './useNearRows';

export interface RowsHandle {
  scrollTo(target: Target): void;
}

interface Props extends NearRows {
  /** A new function redraws all rows, so keep it stable. */
  drawRow(row: number): ReactNode;
  keyOf(row: number): string;
  gap?: number;
  /** Rows that stay at the top while the following ones scroll past. */
  sticky?: number[];
  ref?: Ref<RowsHandle>;
}

/** The rows of a list in browsers. Only those near the screen exist, and empty space replaces the others. */
export function Rows({ drawRow, keyOf, gap, sticky, ref, ...list }: Props) {
  const { count, direction } = list;
  const { holder, places, drawn, scrollTo } = useNearRows(list);
  useImperativeHandle(ref, () => ({ scrollTo }));

  const rows = Array.from({ length: drawn.end - drawn.first }, (_, at) => drawn.first + at);
  const stuck = sticky?.findLast((row) => row < drawn.first);
  if (stuck !== undefined) rows.unshift(stuck);

  // Nearly all rows share one style object, so that React has little to compare while scrolling.
  const style = useMemo(() => ({ ...direction.row, [direction.after]: gap }), [direction, gap]);
  function styleOf(row: number, at: number) {
    const before = places.startOf(row) - places.startOf(at > 0 ? rows[at - 1] + 1 : 0);
    const isLast = gap && row === count - 1;
    const isSticky = sticky?.includes(row);
    if (!before && !isLast && !isSticky) return style;
    return { ...style, [direction.before]: before, ...(isLast && { [direction.after]: 0 }), ...(isSticky && stickyPlace) };
  }

  const content = [
    ...rows.map((row, at) => (
      <div key={keyOf(row)} data-row={row} style={styleOf(row, at)}>
        <Row row={row} draw={drawRow} />
      </div>
    )),
    <div key="rest" style={{ flexShrink: 0, [direction.size]: places.startOf(count) - places.startOf(drawn.end) }} />,
  ];
  return (
    <div ref={holder} style={direction.rows}>
      {direction.forward > 0 ? content : content.reverse()}
    </div>
  );
}

const stickyPlace = { position: 'sticky', top: 0, zIndex: 1 } as const;

const Row = memo(function Row({ row, draw }: { row: number; draw(row: number): ReactNode }) {
  return draw(row);
});
