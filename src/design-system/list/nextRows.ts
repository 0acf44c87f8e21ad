/** A range of rows. `end` isn't included. */
export interface Span {
  first: number;
  end: number;
}

/** Number of rows that are kept ready beyond each edge of the screen. */
const READY = 4;

/** The rows to draw next: all visible ones, and a few more at each edge. Adding only a few at a time keeps every frame short. */
export function nextRows(drawn: Span, shown: Span, count: number, more: number): Span {
  const meet = drawn.first < shown.end && drawn.end > shown.first;
  const { first, end } = meet ? { first: Math.min(drawn.first, shown.first), end: Math.max(drawn.end, shown.end) } : shown;
  return {
    first: Math.max(0, shown.first - READY, first - more),
    end: Math.min(count, shown.end + READY, end + more),
  };
}
