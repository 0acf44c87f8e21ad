import { memo, type ReactNode, type Ref, useImperativeHandle, useMemo } from 'react';
import { type NearRows, type Target, useNearRows } from './useNearRows';

export interface RowsHandle {
  scrollTo(target: Target): void;
}

interface Props extends NearRows {
  /** Another function draws all rows again; the same one draws only new rows. */
  drawRow(row: number): ReactNode;
  keyOf(row: number): string;
  /** Space between rows. */
  gap?: number;
  /** Rows that stay at the top while those after them pass. */
  sticky?: number[];
  ref?: Ref<RowsHandle>;
}

/** The rows of a list in a browser. Only those near the screen exist; empty space stands for the others. */
export function Rows({ drawRow, keyOf, gap, sticky, ref, ...list }: Props) {
  const { count, direction } = list;
  const { holder, places, drawn, scrollTo } = useNearRows(list);
  useImperativeHandle(ref, () => ({ scrollTo }));

  const rows = Array.from({ length: drawn.end - drawn.first }, (_, at) => drawn.first + at);
  const stuck = sticky?.findLast((row) => row < drawn.first);
  if (stuck !== undefined) rows.unshift(stuck);

  // The same style for nearly all rows, so that scrolling gives React little to compare.
  const style = useMemo(() => ({ ...direction.row, [direction.after]: gap }), [direction, gap]);
  function styleOf(row: number, at: number) {
    const before = places.startOf(row) - places.startOf(at > 0 ? rows[at - 1] + 1 : 0);
    const isLast = gap && row === count - 1;
    const isSticky = sticky?.includes(row);
    if (!before && !isLast && !isSticky) return style;
    return { ...style, [direction.before]: before, ...(isLast && { [direction.after]: 0 }), ...(isSticky && stickyPlace) };
  }

  return (
    <div ref={holder} style={direction.rows}>
      {rows.map((row, at) => (
        <div key={keyOf(row)} data-row={row} style={styleOf(row, at)}>
          <Row row={row} draw={drawRow} />
        </div>
      ))}
      <div style={{ flexShrink: 0, [direction.size]: places.startOf(count) - places.startOf(drawn.end) }} />
    </div>
  );
}

const stickyPlace = { position: 'sticky', top: 0, zIndex: 1 } as const;

const Row = memo(function Row({ row, draw }: { row: number; draw(row: number): ReactNode }) {
  return draw(row);
});
